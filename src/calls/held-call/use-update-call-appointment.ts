import { useEffect } from 'react';
import { changesOf, type LiveStatus, refreshProgram } from '@/appointments/status';
import { endAppointmentCall } from '@/calls/session';
import { useRtl } from '@/foundation/language';
import { atServerTime } from '@/foundation/server-time';
import { store, useAppDispatch } from '@/foundation/store';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asMoment } from '@/server/app-types';
import { refreshAppointments } from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';
import { endOfSession } from './end-time';
import { callLabels } from './set-call-appointment';
import { useCallAppointment } from './use-call-appointment';

const heldAppointment = () => store.getState().callAppointment.appointment;

/** Keeps the appointment of the held call in step with what the service says of it. */
function useLiveStatus() {
  const { id, status, end_time, isFollowUp, progSubscription } = useCallAppointment() ?? {};
  useFirebaseListener(() => {
    if (!isKey(id)) return undefined;
    let latest = 0;
    return onValue<LiveStatus>(`appointment-status/${id}`, async (node) => {
      if (!node) return;
      const turn = ++latest;
      const changes = changesOf(node, { status, end_time, isFollowUp });
      if (changes.status && node.status === 'completed') await refreshProgram({ progSubscription });
      // While the program was read, a newer value may have come, or the call may have ended.
      if (turn !== latest || heldAppointment()?.id !== id) return;
      if (!changes.status && !changes.followUp && !changes.endTime) return;
      refreshAppointments();
      const end = asMoment(node.end_time) ?? node.end_time;
      store.dispatch({
        type: 'update-call-appointment',
        payload: { ...(node as object), ...(end ? { end_time: end as number } : {}) },
      });
    });
  }, [id, status, end_time, isFollowUp, progSubscription]);
}

/** Texts follow the language and a new end of the session. */
function useLabels() {
  const dispatch = useAppDispatch();
  const isArabic = useRtl();
  const { id, end_time } = useCallAppointment() ?? {};
  useEffect(() => {
    const appointment = heldAppointment();
    if (appointment) {
      dispatch({ type: 'update-call-appointment', payload: callLabels(appointment, isArabic) });
    }
  }, [id, end_time, isArabic, dispatch]);
}

/** A call ends with its session, whether it is on screen or not, and no longer rings then. */
function useEndWithSession() {
  const appointment = useCallAppointment();
  const { id, status } = appointment ?? {};
  const end = appointment ? endOfSession(appointment) : undefined;
  const isRunning = status === 'on-going';
  useEffect(() => {
    if (!id) return;
    const endIt = () => void endAppointmentCall(id);
    if (!isRunning) return endIt();
    return end === undefined ? undefined : atServerTime(end, endIt);
  }, [id, isRunning, end]);
}

/** Follows the appointment of a call for as long as the call is held. Started once, by the session upkeep. */
export function useUpdateCallAppointment() {
  useLiveStatus();
  useLabels();
  useEndWithSession();
}
