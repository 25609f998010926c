import { useEffect } from 'react';
import { useRtl } from '@/foundation/language';
import { store, useAppDispatch } from '@/foundation/store';
import { useLiveStatus } from '@/shared/sessions/live-status';
import { endWithSession } from './end-with-session';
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

/** Follows the appointment of a call for as long as the call is held. Started once, by the session upkeep. */
export function useUpdateCallAppointment() {
  useCallStatus();
  useLabels();
  useEffect(endWithSession, []);
}
