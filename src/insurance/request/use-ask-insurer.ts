import { useState, useSyncExternalStore } from 'react';
import { locked, useLocked } from '@/foundation/locked';
import { notePatient } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { makeWatched } from '@/platform/watched';
import { guardPage } from '@/platform/window';
import { readAnew, refreshAppointments } from '@/server/appointments';
import { isUncertain, NotConfirmedError, RequestError } from '@/server/failures';
import { type InsuranceData, useInsurancePreauthTrigger } from '@/server/insurance';
import { InsuranceRequestStatus, type InsurerAnswer, statusOf } from './request-status';

/** The session couldn't be read, so the insurer was not asked. */
class NotSentError extends RequestError {}

/** Sessions for which a request has left this device: it may have arrived, whatever came back. */
const asked = new Set<string>();

const learned = makeWatched<Readonly<Record<string, InsurerAnswer>>>({});

export const learnAnswer = (appointmentId: string, answer: InsurerAnswer) =>
  learned.set({ ...learned.get(), [appointmentId]: answer });

/**
 * What the insurer has answered since this screen was opened, also to a form that the patient had left before. Older
 * answers count no more: a session that was moved may need a new request.
 */
export function useNewAnswer(appointmentId: string) {
  const latest = useSyncExternalStore(learned.watch, () => learned.get()[appointmentId]);
  const [before] = useState(latest);
  return latest === before ? undefined : latest;
}

/** What the insurer knows of a session; nothing while nobody has asked. */
async function knownAnswer(appointmentId: string): Promise<InsurerAnswer | undefined> {
  const session = await readAnew(appointmentId);
  return statusOf(session) === InsuranceRequestStatus.INSURANCE_PENDING ? undefined : session;
}

type Request = {
  answers: InsuranceData;
  /** Nobody can have asked before: the session has only just been paid. */
  isJustPaid?: boolean;
  /** Follows also when the patient has left the form meanwhile. */
  onSent: (answer: InsurerAnswer) => void;
};

/**
 * Asks the insurer to approve a session, once. Each request that arrives is one more approval there, so the session
 * tells first whether there is one, and tells it again when the reply got lost.
 */
export function useAskInsurer(appointmentId: string) {
  const trigger = useInsurancePreauthTrigger(appointmentId);
  const name = `insurance request ${appointmentId}`;

  async function ask({ answers, isJustPaid = false }: Request): Promise<InsurerAnswer> {
    if (!isJustPaid || asked.has(appointmentId)) {
      const known = await knownAnswer(appointmentId).catch(() => {
        throw new NotSentError(strings.insuranceRequestNotSent);
      });
      if (known) return known;
    }
    asked.add(appointmentId);
    try {
      await trigger.mutateAsync({ appointmentId, insuranceData: answers });
    } catch (failure) {
      if (!isUncertain(failure)) throw failure;
      const known = await knownAnswer(appointmentId).catch(() => {
        throw new NotConfirmedError();
      });
      if (!known) throw failure;
      return known;
    }
    return { insurancePreAuthRequestStatus: 'pending' };
  }

  const send = (request: Request) =>
    locked(name, async () => {
      const isSamePatient = notePatient();
      // After a reload nobody could tell whether it was sent.
      const unguard = guardPage(() => true);
      try {
        const answer = await ask(request);
        refreshAppointments();
        if (isSamePatient()) request.onSent(answer);
        return answer;
      } finally {
        unguard();
      }
    });
  // A form that is opened again meanwhile shows its button still at work.
  return { send, isSending: useLocked(name) };
}
