import { locked, useLocked } from '@/foundation/locked';
import { notePatient } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { guardPage } from '@/platform/window';
import { refreshAppointments } from '@/server/appointments';
import { RequestError, settled } from '@/server/failures';
import { type InsuranceData, useInsurancePreauthTrigger } from '@/server/insurance';
import { knownAnswer } from './insurer-answers';
import { type InsurerAnswer } from './request-status';

/** The session couldn't be read, so the insurer was not asked. */
class NotSentError extends RequestError {}

/** Sessions for which a request has left this device: it may have arrived, whatever came back. */
const asked = new Set<string>();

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
    const sent = trigger
      .mutateAsync({ appointmentId, insuranceData: answers })
      .then((): InsurerAnswer => ({ insurancePreAuthRequestStatus: 'pending' }));
    return settled(sent, { find: () => knownAnswer(appointmentId) });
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
