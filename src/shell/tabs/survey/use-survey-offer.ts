import { useNavigationState } from '@react-navigation/native';
import { useEffect } from 'react';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { setSnackBarStatus, useSnackBarStatusSelector } from '@/foundation/store/slices/snack-bar-status';
import { useAppSettings } from '@/server/account';
import { useMyAppointments } from '@/server/appointments';

/** The name of the tab in front; nothing while a screen without tabs of its own covers them. */
function useFocusedTab() {
  return useNavigationState((state) => {
    const inner = state?.routes[state.index]?.state;
    return inner?.routeNames && inner.index !== undefined ? inner.routeNames[inner.index] : undefined;
  });
}

function useTabRule() {
  const dispatch = useAppDispatch();
  const tab = useFocusedTab();
  const { deletePatientSurveySnackBar: wasDismissed } = useSnackBarStatusSelector();
  useEffect(() => {
    if (!tab) return;
    const allows = tab === TabsLabel.MENU || (tab === TabsLabel.HOME && !wasDismissed);
    // The tap on the tab is answered first, but the bar is gone before the new tab has something to press below it.
    const timer = setTimeout(() => dispatch(setSnackBarStatus({ PatientSurveySnackBar: allows })));
    return () => clearTimeout(timer);
  }, [dispatch, tab, wasDismissed]);
}

/** What the survey bar shows, or nothing while it gives way to the home screen's other bars. */
export function useSurveyOffer() {
  useTabRule();
  const { data: settings } = useAppSettings();
  const bars = useSnackBarStatusSelector();
  const hasAnswered = useAppSelector((state) => state.auth.user?.user?.answeredPatientSurvey === true);
  const hasSurvey = Boolean(settings?.showPatientSurvey) && !hasAnswered;
  useOtherBars(hasSurvey);
  const isCovered =
    bars.firstPromoCode ||
    bars.haveAppointment ||
    bars.haveOngoingAppointment ||
    bars.havePatientProfileSnackBar ||
    bars.showHomeBottomBanner ||
    bars.showHomeTreatmentPlanBanner;
  const isAllowed = bars.PatientSurveySnackBar && !bars.deletePatientSurveySnackBar;
  if (!settings || !hasSurvey || isCovered || !isAllowed) return undefined;
  return { title: settings.patientSurveyTitle, url: settings.patientSurveyUrl };
}

/** Tells the survey bar of sessions to come. Asks the server only while there is a survey to offer. */
function useOtherBars(hasSurvey: boolean) {
  const dispatch = useAppDispatch();
  const { data: appointments } = useMyAppointments({ open: true, enabled: hasSurvey });
  const haveAppointment = appointments?.length !== 0;
  useEffect(() => {
    dispatch(setSnackBarStatus({ haveAppointment }));
  }, [dispatch, haveAppointment]);
}
