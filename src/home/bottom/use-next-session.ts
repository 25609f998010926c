import { useClock } from '@/foundation/clock';
import { sessionStart } from '@/foundation/store';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import {
  awaitsConsultant,
  refreshAppointments,
  type SessionRecord,
  useLatestPendingAppointment,
} from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';
import { useLookAgain } from '../frame/use-ask-again';

/** What was kept for a time without a connection may be over by now. */
function isOver(session: SessionRecord, now: number) {
  const start = sessionStart(session);
  return start !== undefined && start + (session.duration ?? 0) * 60_000 < now;
}

/** The session that comes next. It stays known while it is read again, and without a connection. */
export function useNextSession(isWanted: boolean): SessionRecord | null | undefined {
  const { data, isError, isStale, refetch } = useLatestPendingAppointment(isWanted);
  const session = data?.result ?? undefined;
  const isNext = useClock((now) => session !== undefined && !isOver(session, now));
  const next = isNext ? session : undefined;
  useLookAgain(() => {
    if (isWanted && isStale) void refetch();
  });
  useChanges(next);
  if (!isWanted) return null;
  return next ?? (data || isError ? null : undefined);
}

/** A session begins, is called off, or is taken by a consultant while the patient looks at it. */
function useChanges(session: SessionRecord | undefined) {
  const userId = useUserId();
  const id = session?._id;
  const isWaiting = Boolean(session && session.type === 'instant' && awaitsConsultant(session));
  useFirebaseListener(() => {
    if (!isKey(id)) return undefined;
    // The first value tells what the session was read with.
    let known: string | undefined;
    return onValue<{ status?: string }>(`appointment-status/${id}`, (node) => {
      const status = node?.status ?? '';
      if (known !== undefined && status !== known) refreshAppointments();
      known = status;
    });
  }, [id]);
  useFirebaseListener(() => {
    if (!isWaiting || !isKey(userId)) return undefined;
    return onValue<{ lastInstant?: { id?: string } }>(`patient/${userId}`, (node) => {
      if (node?.lastInstant?.id === id) refreshAppointments();
    });
  }, [userId, isWaiting, id]);
}
