import { useEffect } from 'react';
import { useAppDispatch } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { useMyAppointments } from '@/server/appointments';

/**
 * Each bar of home counts as present until it says otherwise, and these can't say anything yet: there is no such bar.
 * Whoever builds one takes its flag out of here and reports it from the bar.
 */
const notBuiltYet = { havePatientProfileSnackBar: false };

/** Tells the survey bar what else home has to show. Asks the server only while there is a survey to offer. */
export function useOtherBars(hasSurvey: boolean) {
  const dispatch = useAppDispatch();
  const { data: appointments } = useMyAppointments({ open: true, enabled: hasSurvey });
  const haveAppointment = appointments?.length !== 0;
  useEffect(() => {
    dispatch(setSnackBarStatus({ ...notBuiltYet, haveAppointment }));
  }, [dispatch, haveAppointment]);
}
