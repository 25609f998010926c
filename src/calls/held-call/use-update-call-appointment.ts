import { useEffect } from 'react';
import { endAppointmentCall } from '@/calls/session';
import { useRtl } from '@/foundation/language';
import { atServerTime } from '@/foundation/server-time';
import { store, useAppDispatch } from '@/foundation/store';
import { useLiveStatus } from '@/shared/sessions/live-status';
import { endOfSession } from './end-time';
import { callLabels } from './set-call-appointment';
import { useCallAppointment } from './use-call-appointment';

const heldAppointment = () => store.getState().callAppointment.appointment;

/** Keeps the appointment of the held call in step with what the service says of it. */
function useCallStatus() {
  const appointment = useCallAppointment();
  useLiveStatus(appointment, (payload) => {
    if (heldAppointment()?.id === appointment?.id)
      store.dispatch({ type: 'update-call-appointment', payload });
  });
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
  useCallStatus();
  useLabels();
  useEndWithSession();
}
