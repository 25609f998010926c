import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { storage } from '@/foundation/storage';
import { type AppointmentRecord } from '@/foundation/store';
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

const isRefused = (session: AppointmentRecord) =>
  isPreAuthorisation(session) && session.insurancePreAuthRequestStatus === 'rejected';

/** Whoever cancelled it, or the insurer doesn't pay: it takes place no more. */
export const isOff = (session: AppointmentRecord) => session.status === 'cancelled' || isRefused(session);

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

const KNOWN = '@knownCalledOff';
/** Only the latest can still be news. */
const KEPT = 10;
const readKnown = () => (storage.getString(KNOWN) ?? '').split(' ').filter(Boolean);
const known = makeWatched<readonly string[]>(readKnown());

/** The patient has cancelled this session, or has read that nobody comes. The home needn't tell them again. */
export function noteCalledOff(appointmentId: string) {
  const others = readKnown().filter((one) => one !== appointmentId);
  const latest = [appointmentId, ...others].slice(0, KEPT);
  storage.set(KNOWN, latest.join(' '));
  known.set(latest);
}

export const useKnowsOfCalledOff = (appointmentId: string | undefined) =>
  useSyncExternalStore(known.watch, () => appointmentId !== undefined && known.get().includes(appointmentId));

const AWAITED = '@awaitedSession';

/** The instant session that the patient was last waiting for, as long as they haven't heard how it went on. */
export const awaitedSession = {
  read: () => storage.getString(AWAITED),
  keep: (appointmentId: string | undefined) =>
    appointmentId ? storage.set(AWAITED, appointmentId) : storage.delete(AWAITED),
};

/** What is said of a session that doesn't take place. The insurer's reason is given in its own words. */
export function wordsOfCalledOff(session: AppointmentRecord) {
  const reason = session.insurancePreAuthRequestRejectionReason || undefined;
  if (isRefused(session)) {
    return { title: strings.insuranceApprovalRejectedInfo, reason, money: strings.shareAfterRefusal };
  }
  const title = session.consultant ? strings.Cancel_session_successfully : strings.nobodyTookSession;
  return { title, reason, money: strings.moneyAfterCalledOff };
}
