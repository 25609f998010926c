import { useSyncExternalStore } from 'react';
import { patientId, signedInPatient, usePatient } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { type PatientUser } from '@/foundation/store';
import { makeWatched } from '@/platform/watched';
import { isUncertain } from '@/server/failures';
import { updatePatientApi, updateStoredPatient } from '@/server/patient';
import { persistently } from '@/server/query';

interface MoodSettings {
  /** Specialists read the patient's moods and notes. */
  shareMoodsWithConsultant: boolean;
  isMoodReminderEnabled: boolean;
  /** "21:30", by the clock of this device. */
  moodReminderTime: string;
}

const onTheirWay = makeWatched<Partial<Record<string, Partial<MoodSettings>>>>({});

type Known = Partial<PatientUser> | undefined;

/** Whether moods are shared and asked for, by a reply. What was changed since the request is newer. */
function switchesOf(reply: Known, before: Known, id: string) {
  const names = ['shareMoodsWithConsultant', 'isMoodReminderEnabled'] as const;
  const now: Known = signedInPatient();
  const isSame = (name: (typeof names)[number]) =>
    now?.[name] === before?.[name] && onTheirWay.get()[id]?.[name] === undefined;
  const told = names.filter((name) => typeof reply?.[name] === 'boolean' && isSame(name));
  return Object.fromEntries(told.map((name) => [name, reply?.[name]])) as Partial<MoodSettings>;
}

/** Saves one field, and takes only that one over: two requests that cross would undo each other's change. */
const save = (name: keyof MoodSettings, changes: Partial<MoodSettings>, isFirst = false) =>
  locked(`mood setting ${name}`, async () => {
    const id = patientId();
    if (!id) return;
    const note = (on: Partial<MoodSettings>) =>
      onTheirWay.set({ ...onTheirWay.get(), [id]: { ...onTheirWay.get()[id], ...on } });
    note(changes);
    const before = signedInPatient();
    // From here on a specialist may read along. The switch must say so without a reply, also after a restart.
    const beginsSharing = changes.shareMoodsWithConsultant && !before?.shareMoodsWithConsultant;
    if (beginsSharing) updateStoredPatient(id, changes);
    try {
      // The server may have taken it although its reply got lost, and the switch would go back to "off".
      const [reply] = await persistently(() => updatePatientApi(id, changes), 3);
      updateStoredPatient(id, { ...(isFirst ? switchesOf(reply, before, id) : undefined), ...changes });
    } catch (failure) {
      if (beginsSharing) updateStoredPatient(id, { shareMoodsWithConsultant: isUncertain(failure) });
      throw failure;
    } finally {
      note(Object.fromEntries(Object.keys(changes).map((changed) => [changed, undefined])));
    }
  });

/** Switches the reminder on. Its time goes along, or it could ring at an older one. */
const remindAt = (moodReminderTime: string) =>
  save('isMoodReminderEnabled', { isMoodReminderEnabled: true, moodReminderTime });

const EIGHT = '08:00';

const change = <Name extends keyof MoodSettings>(name: Name, value: MoodSettings[Name]) =>
  // Without a stored time it would be on and never ring.
  name === 'isMoodReminderEnabled' && value && !signedInPatient()?.moodReminderTime
    ? remindAt(EIGHT)
    : save(name, { [name]: value });

/**
 * What the patient has chosen for the mood tracker. Wherever it is shown, a change that is still being saved shows at
 * once, and goes back when it fails. Only sharing that may have begun stays on: nobody may read "off" while a specialist
 * reads along.
 */
export function useMoodSettings() {
  const patient = usePatient();
  const pending = useSyncExternalStore(onTheirWay.watch, onTheirWay.get)[patient?.id ?? ''] ?? {};
  const settings: MoodSettings = {
    shareMoodsWithConsultant: pending.shareMoodsWithConsultant ?? Boolean(patient?.shareMoodsWithConsultant),
    isMoodReminderEnabled: pending.isMoodReminderEnabled ?? Boolean(patient?.isMoodReminderEnabled),
    moodReminderTime: pending.moodReminderTime ?? (patient?.moodReminderTime || EIGHT),
  };
  return {
    ...settings,
    isBusy: (name: keyof MoodSettings) => pending[name] !== undefined,
    /** Fails when the server didn't take it. A second change waits for the first. */
    change,
    remindAt,
    /**
     * Stores the time that this device goes by, so that a patient without one has it, and learns what another device has
     * switched meanwhile.
     */
    begin: () => save('moodReminderTime', { moodReminderTime: settings.moodReminderTime }, true),
  };
}
