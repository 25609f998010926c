import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { makeWatched } from '@/platform/watched';
import {
  awaitsConsultant,
  isPreAuthorisation,
  type SessionRecord,
  useFindAppointmentById,
} from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';

const isRefused = (session: SessionRecord) =>
  isPreAuthorisation(session) && session.insurancePreAuthRequestStatus === 'rejected';

/** Whether nobody will come any more: it ended before a consultant took it, or the insurer doesn't pay. */
const isCalledOff = (session: SessionRecord) =>
  !session.consultant && Boolean(session.status) && (!awaitsConsultant(session) || isRefused(session));

/** The instant session that the patient is waiting for in vain. Undefined while somebody may still come. */
export function useCalledOff(appointmentId: string | undefined): SessionRecord | undefined {
  const { data: session, refetch } = useFindAppointmentById({ appointmentId });
  useFirebaseListener(() => {
    if (!isKey(appointmentId)) return undefined;
    return onValue(`appointment-status/${appointmentId}`, () => void refetch());
  }, [appointmentId]);
  const readAgain = useEffectEvent(() => void refetch({ cancelRefetch: false }));
  useEffect(() => {
    if (!appointmentId) return undefined;
    // While the app is in the background, only the patient sees the insurer's push. So this reads again.
    const listener = AppState.addEventListener('change', (state) => state === 'active' && readAgain());
    return () => listener.remove();
  }, [appointmentId]);
  return appointmentId && session && isCalledOff(session) ? session : undefined;
}

const known = makeWatched<readonly string[]>([]);

/** The patient has cancelled this session, or has read that nobody comes. The home needn't tell them again. */
export const noteCalledOff = (appointmentId: string) => known.set([...known.get(), appointmentId]);

export const useKnowsOfCalledOff = (appointmentId: string | undefined) =>
  useSyncExternalStore(known.watch, () => appointmentId !== undefined && known.get().includes(appointmentId));

/** The words that replace the search. The insurer's reason is given in its own words. */
export function wordsOfCalledOff(session: SessionRecord) {
  const reason = session.insurancePreAuthRequestRejectionReason || undefined;
  return isRefused(session)
    ? { title: strings.insuranceApprovalRejectedInfo, reason, money: strings.shareAfterRefusal }
    : { title: strings.nobodyTookSession, reason, money: strings.moneyAfterCalledOff };
}
