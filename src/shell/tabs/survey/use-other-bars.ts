import { useEffect } from 'react';
import { useAppDispatch } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { useMyAppointments } from '@/server/appointments';

/** Tells the survey bar of sessions to come. Asks the server only while there is a survey to offer. */
export function useOtherBars(hasSurvey: boolean) {
  const dispatch = useAppDispatch();
  const { data: appointments } = useMyAppointments({ open: true, enabled: hasSurvey });
  const haveAppointment = appointments?.length !== 0;
  useEffect(() => {
    dispatch(setSnackBarStatus({ haveAppointment }));
  }, [dispatch, haveAppointment]);
}
