import { useState, useSyncExternalStore } from 'react';
import { makeWatched } from '@/platform/watched';
import { readAnew } from '@/server/appointments';
import { InsuranceRequestStatus, type InsurerAnswer, statusOf } from './request-status';

const learned = makeWatched<Readonly<Record<string, InsurerAnswer>>>({});

export const learnAnswer = (appointmentId: string, answer: InsurerAnswer) =>
  learned.set({ ...learned.get(), [appointmentId]: answer });

/**
 * What the insurer has answered since this screen was opened, also to a form that the patient had left before. Older
 * answers count no more: a session that was moved may need a new request. `told` is what the screen was opened with. A
 * push replaces it while the screen is open, and then knows more than all that was learned until then.
 */
export function useNewAnswer(appointmentId: string, told?: object) {
  const latest = useSyncExternalStore(learned.watch, () => learned.get()[appointmentId]);
  const [before, setBefore] = useState({ latest, told });
  if (before.told !== told) setBefore({ latest, told });
  return latest === before.latest ? undefined : latest;
}

/** What the insurer knows of a session; nothing while nobody has asked. */
export async function knownAnswer(appointmentId: string): Promise<InsurerAnswer | undefined> {
  const session = await readAnew(appointmentId);
  return statusOf(session) === InsuranceRequestStatus.INSURANCE_PENDING ? undefined : session;
}

/** Reads the session, for a patient who waits for the insurer. Without a connection what is known stays. */
export const lookForAnswer = (appointmentId: string) =>
  knownAnswer(appointmentId).then(
    (answer) => answer && learnAnswer(appointmentId, answer),
    () => {},
  );
