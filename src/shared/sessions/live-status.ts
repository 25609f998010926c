import { pause } from '@/foundation/here';
import { type AppointmentRecord, store, useAppSelector } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asMoment, asRecord } from '@/server/app-types';
import { getAppointmentById, refreshAppointments } from '@/server/appointments';
import { myProgramsKey, programSubscriptionKey } from '@/server/programs';
import { queryClient } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';

/** What the service writes about a running session. Other fields are copied as they are. */
type LiveStatus = {
  status?: string;
  isFollowUp?: unknown;
  end_time?: number | string;
  completed_at?: number | string;
  instantTransfer?: unknown;
  /** The whole record, or its id alone. */
  consultant?: unknown;
};

type Followed = Pick<AppointmentRecord, 'id' | 'status' | 'end_time' | 'isFollowUp' | 'progSubscription'>;

/** Whether the service says something that isn't known here yet. */
const isNews = (node: LiveStatus, { status, isFollowUp, end_time }: Followed) =>
  Boolean(node.instantTransfer) ||
  (Boolean(node.status) && node.status !== status) ||
  (typeof node.isFollowUp === 'boolean' && node.isFollowUp !== isFollowUp) ||
  // The server gives the same moment as a number or as its text.
  (Boolean(node.end_time) && String(node.end_time) !== String(end_time));

const refresh = (queryKey: readonly unknown[]) => queryClient.invalidateQueries({ queryKey });

/** Milliseconds. */
const PATIENCE = 3000;

/** A finished session moves its program on, so the program's subscription is read again first. */
async function refreshProgram(progSubscription: string | null | undefined) {
  if (!progSubscription) return;
  // If the server doesn't answer, the session has to end here all the same.
  await Promise.race([refresh(programSubscriptionKey(progSubscription)), pause(PATIENCE)]);
  void refresh(myProgramsKey());
}

/**
 * Reports when the service says something new about a session: that it has begun or ended, or ends later. By
 * then the lists of sessions are being read again.
 */
export function useLiveStatus(
  session: Followed | null | undefined,
  change: (changes: Partial<AppointmentRecord>, hasEnded: boolean) => void,
) {
  const { id, status, end_time, isFollowUp, progSubscription } = session ?? {};
  useFirebaseListener(() => {
    if (!isKey(id)) return undefined;
    let latest = 0;
    const stop = onValue<LiveStatus>(`appointment-status/${id}`, async (node) => {
      if (!node) return;
      const { consultant, ...rest } = node;
      const turn = ++latest;
      const hasEnded = node.status === 'completed' && status !== 'completed';
      if (hasEnded) await refreshProgram(progSubscription);
      // Meanwhile a newer value may have come, or another session may be followed.
      if (turn !== latest || !isNews(node, { status, end_time, isFollowUp })) return;
      refreshAppointments();
      const end = asMoment(node.end_time);
      const completed = asMoment(node.completed_at);
      change(
        {
          ...(rest as object),
          // If this is only an id, it would remove the name and picture from the session.
          ...(asRecord(consultant)._id
            ? { consultant: consultant as AppointmentRecord['consultant'] }
            : null),
          ...(node.end_time && { end_time: end }),
          ...(node.completed_at && { completed_at: completed }),
        },
        hasEnded,
      );
    });
    return () => {
      latest = NaN;
      stop();
    };
  }, [id, status, end_time, isFollowUp, progSubscription]);
}

/** Updates the current appointment with what the service says. Started once, by the session upkeep. */
export function useUpdateCurrentAppointment() {
  const appointment = useAppSelector((state) => state.currentAppointment.appointment);
  useLiveStatus(appointment, (changes, hasEnded) => {
    if (!appointment) return;
    store.dispatch(updateCurrentAppointment(appointment._id, changes));
    if (!appointment.consultant || hasEnded) void readTheRest(appointment._id, changes);
  });
}

/** The service only says that a session has begun or ended. The consultant and its length have to be read. */
async function readTheRest(appointmentId: string, news: Partial<AppointmentRecord>) {
  const record = await getAppointmentById(appointmentId).catch(() => undefined);
  if (!record?.consultant) return;
  // A record that is older than the news would undo them, and they would come again, without an end.
  const latest = { ...record, ...news, consultant: record.consultant };
  store.dispatch(updateCurrentAppointment(appointmentId, latest));
}
