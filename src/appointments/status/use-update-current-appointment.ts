import { store, useAppSelector } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asMoment } from '@/server/app-types';
import { getAppointmentById, refreshAppointments } from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';
import { changesOf, type LiveStatus, refreshProgram } from './live-status';

/** The service says that a session has begun or ended, but neither with whom nor how much of it was held. */
async function readTheRest(appointmentId: string) {
  const record = await getAppointmentById(appointmentId).catch(() => undefined);
  if (record?.consultant) store.dispatch(updateCurrentAppointment(appointmentId, record));
}

/** Keeps the open appointment in step with what the service says of it. Started once, by the session upkeep. */
export function useUpdateCurrentAppointment() {
  const appointment = useAppSelector((state) => state.currentAppointment.appointment);
  const { id, status, end_time, isFollowUp, progSubscription } = appointment ?? {};

  useFirebaseListener(() => {
    if (!isKey(id)) return undefined;
    let latest = 0;
    return onValue<LiveStatus>(`appointment-status/${id}`, async (node) => {
      if (!node) return;
      const turn = ++latest;
      const changes = changesOf(node, { status, end_time, isFollowUp });
      if (changes.status && node.status === 'completed') await refreshProgram({ progSubscription });
      // While the program was read, a newer value may have come, or another appointment may have been opened.
      const shown = store.getState().currentAppointment.appointment;
      if (turn !== latest || shown?.id !== id) return;
      if (!node.instantTransfer && !changes.status && !changes.followUp && !changes.endTime) return;
      refreshAppointments();
      store.dispatch({
        type: 'update-current-appointment',
        payload: {
          ...(node as object),
          ...(node.end_time && { end_time: asMoment(node.end_time) }),
          ...(node.completed_at && { completed_at: asMoment(node.completed_at) }),
        },
        isRtl: store.getState().rtl.rtl,
      });
      if (!shown.consultant || (changes.status && node.status === 'completed')) void readTheRest(shown._id);
    });
  }, [id, status, end_time, isFollowUp, progSubscription]);
}
