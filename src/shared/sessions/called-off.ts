import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import {
  awaitsConsultant,
  isPreAuthorisation,
  type SessionRecord,
  useFindAppointmentById,
} from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';

const isRefused = (session: SessionRecord) =>
  isPreAuthorisation(session) && session.insurancePreAuthRequestStatus === 'rejected';

/** Nobody comes to it any more: it ended before a consultant took it, or the insurer doesn't pay for it. */
const isCalledOff = (session: SessionRecord) =>
  !session.consultant && Boolean(session.status) && (!awaitsConsultant(session) || isRefused(session));

/** An instant session for which the patient waits in vain, with all that is known of it. Nothing while somebody may come. */
export function useCalledOff(appointmentId: string | undefined): SessionRecord | undefined {
  const { data: session, refetch } = useFindAppointmentById({ appointmentId });
  useFirebaseListener(() => {
    if (!isKey(appointmentId)) return undefined;
    return onValue(`appointment-status/${appointmentId}`, () => void refetch());
  }, [appointmentId]);
  const readAgain = useEffectEvent(() => void refetch({ cancelRefetch: false }));
  useEffect(() => {
    if (!appointmentId) return undefined;
    // While the app is behind others, the insurer's push tells the patient alone.
    const listener = AppState.addEventListener('change', (state) => state === 'active' && readAgain());
    return () => listener.remove();
  }, [appointmentId]);
  return appointmentId && session && isCalledOff(session) ? session : undefined;
}

/** What the patient reads in place of the search. The insurer's reason is in its own words. */
export const wordsOfCalledOff = (session: SessionRecord) => ({
  title: awaitsConsultant(session) ? strings.insuranceApprovalRejectedInfo : strings.sessionCalledOff,
  reason: session.insurancePreAuthRequestRejectionReason || undefined,
  share: isRefused(session) ? strings.shareAfterRefusal : undefined,
});
