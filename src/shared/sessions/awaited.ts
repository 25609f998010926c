import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { useUserId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { watchOtherTabs } from '@/platform/storage';
import { makeWatched } from '@/platform/watched';
import {
  appointmentKey,
  awaitsConsultant,
  isRefused,
  refreshAppointments,
  type SessionRecord,
  useFindAppointments,
} from '@/server/appointments';
import { AWAITED_SESSIONS, SEEN_VAIN_WAITS } from '@/server/payments/kept-under';
import { queryClient } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';

/** No specialist has this instant session. Not all replies say whether one may still come. */
export const isUntaken = ({ type, consultant }: AppointmentRecord) => type === 'instant' && !consultant;

/** Nobody comes any more: it ended before a specialist took it, or the insurer doesn't pay. */
const isVain = (session: AppointmentRecord) =>
  isUntaken(session) && Boolean(session.status) && !awaitsConsultant(session);

const isOff = (session: AppointmentRecord) =>
  session.status === 'cancelled' || isRefused(session) || isVain(session);

const changed = makeWatched({});
const stored = () => storage.getString(AWAITED_SESSIONS) ?? '';
const idsIn = (text: string) => text.split(' ').filter(Boolean);

function keep(ids: string[]) {
  if (ids.length) storage.set(AWAITED_SESSIONS, ids.join(' '));
  else storage.delete(AWAITED_SESSIONS);
  changed.set({});
}

watchOtherTabs((name) => name === AWAITED_SESSIONS && changed.set({}));

const seen = () => idsIn(storage.getString(SEEN_VAIN_WAITS) ?? '');

/** The news that nobody comes has stood in front of the patient, who needn't have closed it. */
export function noteSeen(appointmentId: string) {
  const ids = seen();
  if (!ids.includes(appointmentId)) storage.set(SEEN_VAIN_WAITS, [...ids, appointmentId].join(' '));
}

/** The patient has paid for this instant session, and waits for a specialist from now on. */
export function awaitSpecialist(appointmentId: string) {
  const ids = idsIn(stored());
  if (ids.includes(appointmentId)) return;
  forgetSeen();
  keep([...idsIn(stored()), appointmentId]);
}

/** Older news would be taken for news of the session that is booked now. What nobody has seen must still be told. */
export function forgetSeen() {
  const told = seen();
  if (!told.length) return;
  keep(idsIn(stored()).filter((id) => !told.includes(id)));
  storage.delete(SEEN_VAIN_WAITS);
}

/** A specialist has come, or the patient has read that nobody does. */
export function stopAwaiting(appointmentId: string) {
  const ids = idsIn(stored());
  if (ids.includes(appointmentId)) keep(ids.filter((id) => id !== appointmentId));
}

/** A session may also have been paid on another device, or by a payment whose reply got lost: it is seen here first. */
function learn(session: SessionRecord) {
  if (session.consultant) stopAwaiting(session._id);
  // Whoever gives up on the bank's page waits for nobody.
  else if (isUntaken(session) && !isVain(session) && session.appointment_status !== 'un-paid') {
    awaitSpecialist(session._id);
  }
}

/** These sessions as the server knows them. Those that aren't known yet are missing. */
function useFollowed(ids: string[]): SessionRecord[] {
  const userId = useUserId();
  const all = ids.join(' ');
  const sessions = useFindAppointments(ids);
  useEffect(() => sessions.forEach(learn), [sessions]);
  useFirebaseListener(() => {
    const followed = idsIn(all).filter(isKey);
    const read = (id: string) => void queryClient.invalidateQueries({ queryKey: appointmentKey(id) });
    const stops = followed.map((id) => onValue(`appointment-status/${id}`, () => read(id)));
    if (followed.length && isKey(userId)) {
      // The status can stay the same when a specialist takes it.
      const listen = (node: { lastInstant?: { id?: string } } | null) =>
        followed.filter((id) => id === node?.lastInstant?.id).forEach(read);
      stops.push(onValue(`patient/${userId}`, listen));
    }
    return () => stops.forEach((stop) => stop());
  }, [all, userId]);
  useEffect(() => {
    // While the app is in the background, only the patient sees the insurer's push. So this reads again.
    const listener = AppState.addEventListener(
      'change',
      (state) => state === 'active' && readAgain(idsIn(all)),
    );
    return () => listener.remove();
  }, [all]);
  return sessions;
}

const readAgain = (ids: string[]) =>
  ids.forEach((id) => {
    void queryClient.refetchQueries({ queryKey: appointmentKey(id), fetchStatus: 'idle' });
  });

/** The session as it is now, once it takes place no more. `known` is what the place shows of it. */
export function useOff(appointmentId: string | undefined, known?: AppointmentRecord) {
  const [latest = known] = useFollowed(appointmentId ? [appointmentId] : []);
  return latest && isOff(latest) ? latest : undefined;
}

/**
 * The first session for which the patient has waited in vain, until they have read that, and whether they still wait
 * for another one. `shown` are the sessions that the place shows.
 */
export function useAwaited(shown: readonly SessionRecord[] = []) {
  const awaited = idsIn(useSyncExternalStore(changed.watch, stored));
  const untaken = shown
    .filter(isUntaken)
    .map(({ _id }) => _id)
    .join(' ');
  const sessions = useFollowed([...new Set([...awaited, ...idsIn(untaken)])]);
  const readOthers = useEffectEvent(() => readAgain(awaited.filter((id) => !idsIn(untaken).includes(id))));
  // A session that the place shows no more was taken, or nobody comes.
  useEffect(() => readOthers(), [untaken]);
  const own = sessions.filter(({ _id }) => awaited.includes(_id));
  const vain = own.find(isVain);
  const vainId = vain?._id;
  useEffect(() => {
    // The lists would go on saying that a specialist is being found for it.
    if (vainId) refreshAppointments();
  }, [vainId]);
  return {
    vain,
    isWaiting: own.some((session) => !isVain(session)),
    /** Whether nobody comes to this session, told or not. */
    isGone: ({ _id }: SessionRecord) => sessions.some((session) => session._id === _id && isVain(session)),
  };
}

/** What is said of a session that doesn't take place. The insurer's reason is given in its own words. */
export function wordsOfOff(session: AppointmentRecord) {
  const reason = session.insurancePreAuthRequestRejectionReason || undefined;
  if (isRefused(session)) {
    return { title: strings.insuranceApprovalRejectedInfo, reason, money: strings.shareAfterRefusal };
  }
  const isGivenUp = session.appointment_status === 'un-paid';
  const title =
    session.consultant || isGivenUp ? strings.Cancel_session_successfully : strings.nobodyTookSession;
  return { title, reason, money: strings.moneyAfterCalledOff };
}
