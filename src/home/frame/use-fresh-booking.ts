import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppDispatch } from '@/foundation/store';
import { resetAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { resetClinic } from '@/foundation/store/slices/current-clinic';

/** A booking that was left behind here says nothing about the next one. */
export function useFreshBooking() {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch(resetAppointmentTag());
      dispatch(resetClinic());
    }, [dispatch]),
  );
}
