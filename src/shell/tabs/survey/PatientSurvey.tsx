import { useNavigationState } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { rotationStyle } from '@/foundation/constants';
import { patientId, useAfter, useUserId } from '@/foundation/here';
import { useLang, useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { aboveBottomBar, TabsLabel } from '@/foundation/navigation/tabs';
import { height, screenWidth, useCustomInsets } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { useAudioBand } from '@/foundation/store/slices/audio';
import {
  setSnackBarStatus,
  useReportedHeight,
  useSnackBarStatusSelector,
} from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { openLink } from '@/platform/links';
import { useAppSettings } from '@/server/account';
import { useMyAppointments } from '@/server/appointments';
import { useAnswerPatentSurvey } from '@/server/patient';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { arrow, cross } from './survey-icons';

/** Invites the patient to a survey outside the app, once. Closing the bar counts as an answer too. */
export function PatientSurvey() {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const language = useLang();
  const rtl = useRtl();
  const userId = useUserId();
  const { mutate: markAnswered, isPending } = useAnswerPatentSurvey();
  const reportHeight = useReportedHeight('patientSurveyHeight');
  const offer = useSurveyOffer();
  const bottom = aboveBottomBar(useCustomInsets().bottom) + useAudioBand();
  if (!offer || isPending || !userId) return null;

  const dismiss = () => {
    markAnswered(
      { id: userId, body: { answeredPatientSurvey: true } },
      {
        onSuccess: ([patient]) => {
          if (!patient || patientId() !== userId) return;
          const { answeredPatientSurvey } = patient;
          dispatch({ type: 'update-user-info', payload: { answeredPatientSurvey } });
        },
      },
    );
    dispatch(setSnackBarStatus({ deletePatientSurveySnackBar: true }));
  };
  const open = () => {
    dismiss();
    if (offer.url) setTimeout(openLink, 200, offer.url);
  };

  return (
    <Animated.View
      entering={FadeIn.duration(500).delay(200)}
      exiting={FadeOut.duration(500)}
      layout={LinearTransition.delay(100)}
      onLayout={reportHeight}
      style={[styles.bar, { bottom, backgroundColor: colors.GreenBase }]}
    >
      <Row alignItems="center">
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={strings.close}
          onPress={dismiss}
          style={styles.button}
        >
          <AppIcon icon={cross} />
        </Touchable>
        <Touchable accessibilityRole="link" onPress={open} style={styles.invitation}>
          <Row alignItems="center">
            <AppText look="note" style={styles.title}>
              {offer.title?.[language]}
            </AppText>
            <AppIcon icon={arrow} style={rotationStyle(rtl)} />
          </Row>
        </Touchable>
      </Row>
    </Animated.View>
  );
}

/** The name of the tab in front. Undefined while a screen covers the tabs. */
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
  const allows = tab === TabsLabel.MENU || (tab === TabsLabel.HOME && !wasDismissed);
  // The tap on the tab is answered first, but the bar goes before the new tab can be pressed.
  useAfter(tab ? 0 : undefined, () => dispatch(setSnackBarStatus({ PatientSurveySnackBar: allows })), [
    tab,
    wasDismissed,
  ]);
}

/** What the survey bar shows. Undefined while it gives way to other bars on the home. */
function useSurveyOffer() {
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

/** Tells the survey bar about sessions to come. It only asks the server if there is a survey to offer. */
function useOtherBars(hasSurvey: boolean) {
  const dispatch = useAppDispatch();
  const { data: appointments } = useMyAppointments({ open: true, enabled: hasSurvey });
  const haveAppointment = appointments?.length !== 0;
  useEffect(() => {
    dispatch(setSnackBarStatus({ haveAppointment }));
  }, [dispatch, haveAppointment]);
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 5,
    width: screenWidth,
    alignSelf: 'center',
    paddingHorizontal: across.close,
  },
  button: { width: height(40), height: height(40), alignItems: 'center', justifyContent: 'center' },
  invitation: { flex: 1, minHeight: height(40), justifyContent: 'center', paddingVertical: down.tight },
  title: { flex: 1 },
});
