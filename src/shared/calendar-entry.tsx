import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { type AppointmentRecord, sessionStart } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { addAlarm, addToCalendar, type CalendarEntry } from '@/platform/calendar';
import { FadeIn } from '@/platform/motion';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const MINUTE = 60_000;
const MINUTES_BEFORE = 60;

/** A session as an entry of the patient's own calendar. Gives nothing if the record has no time. */
export function sessionEntry(appointment: AppointmentRecord): CalendarEntry | undefined {
  const start = sessionStart(appointment);
  const { duration, consultant } = appointment;
  if (start === undefined || !duration) return undefined;
  const title = [strings.appointmentWith, consultant?.name, strings.throughHalvio].filter(Boolean).join(' ');
  return { title, start: new Date(start), end: new Date(start + duration * MINUTE) };
}

/** Asks whether an alert is wanted, or says that there is one. */
type CalendarView = 'options' | 'done';

/** Writes an entry into the patient's own calendar, then offers an alert before it through `CalendarModal`. */
export function useCalendarEntry() {
  const sheet = useSheet();
  const [view, setView] = useState<CalendarView>('options');
  const problem = useSheet<string>();
  const saved = useRef<{ id: string; entry: CalendarEntry }>(undefined);
  const isBusy = useRef(false);

  /** One at a time: a second press would write the entry twice. */
  async function alone(work: () => Promise<void>) {
    if (isBusy.current) return;
    isBusy.current = true;
    await work().finally(() => {
      isBusy.current = false;
    });
  }

  const add = (entry: CalendarEntry | undefined) =>
    alone(async () => {
      if (!entry) return;
      try {
        const id = await addToCalendar(entry);
        if (id === null) return problem.open(strings.allowCalendarAccess);
        saved.current = { id, entry };
        setView('options');
        sheet.open();
      } catch {
        problem.open(strings.someThingWentWrong);
      }
    });

  const addAlert = () =>
    alone(async () => {
      if (!saved.current) return;
      const { id, entry } = saved.current;
      try {
        await addAlarm(id, entry, MINUTES_BEFORE);
        setView('done');
      } catch {
        // The question stays open, so that the patient can try again.
      }
    });

  return {
    addToCalendar: add,
    /** For `CalendarModal`. */
    calendarModal: { state: sheet, view, addAlert },
    /** For an `ErrorWindow`. */
    errorModal: problem,
  };
}

interface CalendarModalProps {
  state: SheetState;
  view: CalendarView;
  addAlert: () => Promise<void>;
}

/** Says that an entry is in the patient's calendar, and asks whether it needs an alert. */
export const CalendarModal = ({ state, view, addAlert }: CalendarModalProps) => (
  <Sheet
    state={state}
    title={view === 'done' ? strings.alert : strings.SuccessfullyAdded}
    action={
      view === 'done' ? (
        <ActionButton btnText={strings.done} onPress={state.onClose} />
      ) : (
        <Row style={styles.buttons}>
          <View style={styles.half}>
            <ActionButton kind="secondary" btnText={strings.no} onPress={state.onClose} />
          </View>
          <View style={styles.half}>
            <ActionButton btnText={strings.yes} onPress={() => void addAlert()} />
          </View>
        </Row>
      )
    }
  >
    <FadeIn key={view} duration={300} style={styles.message}>
      <AppText look={view === 'done' ? 'body' : 'subject'} textAlign="center" aria-live="polite">
        {view === 'done' ? strings.alertSuccessfullyAdded : strings.addToAlertMessage}
      </AppText>
    </FadeIn>
  </Sheet>
);

const styles = StyleSheet.create({
  message: { paddingVertical: down.apart, paddingHorizontal: across.near },
  buttons: { gap: across.near },
  half: { flex: 1 },
});
