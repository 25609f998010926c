import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { type CurrentAppointment, store, useAppDispatch, useAppSelector } from '@/foundation/store';
import {
  clearCurrentAppointment,
  setCurrentAppointment,
} from '@/foundation/store/slices/current-appointment';
import { isJustRead, readAnew, useFindAppointmentById } from '@/server/appointments';

/** The appointment of the chat, details, call or rating in front, which the patient is working with. */
export const useCurrentAppointment = () => useAppSelector((state) => state.currentAppointment.appointment);

const currentId = () => store.getState().currentAppointment.appointment?._id;

/** The appointments of all open screens, one for each screen. */
const openFor: string[] = [];

/** Removes the current appointment when the last screen that was opened for it has gone. */
function useClearing(appointmentId: string | undefined) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!appointmentId) return;
    openFor.push(appointmentId);
    return () => {
      openFor.splice(openFor.indexOf(appointmentId), 1);
      // By now the screen behind is in front, and may have set its own appointment.
      if (!openFor.includes(appointmentId) && currentId() === appointmentId)
        dispatch(clearCurrentAppointment());
    };
  }, [appointmentId, dispatch]);
}

/**
 * The appointment that a screen was opened for, whatever was opened over it since: its own, never the current one of
 * another screen. Whenever the screen comes to the front, its appointment is the current one again. An appointment
 * that wasn't handed over is loaded, and one that is known is read again each time: it may have been moved
 * meanwhile. Without an id the current one at the first drawing counts; `null` says that there is no appointment.
 *
 * Requests take `appointmentId` from here. A screen that can be told to show another appointment must start
 * again with it: give the view below the route `key={appointmentId}`.
 */
export function useOwnAppointment(givenId?: string | null) {
  const current = useCurrentAppointment();
  const [firstId] = useState(current?._id);
  const appointmentId = givenId === null ? undefined : givenId || firstId;

  const [kept, setKept] = useState<CurrentAppointment | null>(null);
  const isCurrent = current !== null && current._id === appointmentId;
  if (isCurrent && kept !== current) setKept(current);
  const appointment = isCurrent ? current : kept?._id === appointmentId ? kept : null;

  const { data, isError, refetch } = useFindAppointmentById({
    appointmentId: appointment ? undefined : appointmentId,
  });
  const record = appointment ?? data;

  const dispatch = useAppDispatch();
  const bringBack = useEffectEvent(() => {
    if (!record || currentId() === record._id) return;
    const isComplete = appointment?.prescription && !appointment.prescription.isLoading;
    if (isComplete) dispatch({ type: 'set-current-appointment', payload: appointment });
    else void dispatch(setCurrentAppointment(record));
  });
  const isFocused = useIsFocused();
  const isKnown = Boolean(record);
  useEffect(() => {
    // Not earlier: another appointment is stored a moment before its screen comes.
    if (isFocused && isKnown) bringBack();
  }, [isFocused, isKnown]);
  const hasOpened = useRef(false);
  useWhenInFront(() => {
    if (!appointmentId) return undefined;
    // Without a connection the known record stays.
    const readAgain = () => void readAnew(appointmentId).catch(() => {});
    const isOpening = !hasOpened.current;
    hasOpened.current = true;
    if (appointment && !(isOpening && isJustRead(appointmentId))) readAgain();
    const listener = AppState.addEventListener('change', (state) => state === 'active' && readAgain());
    return () => listener.remove();
  }, [appointmentId]);
  useClearing(appointmentId);

  return {
    appointmentId,
    appointment,
    isLoading: Boolean(appointmentId) && !appointment && !isError,
    isError: !appointment && isError,
    refetch,
  };
}
