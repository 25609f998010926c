import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { rotationStyle } from '@/foundation/constants';
import { useLang, useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { aboveBottomBar } from '@/foundation/navigation/tabs';
import { height, screenWidth } from '@/foundation/sizing';
import { store, useAppDispatch } from '@/foundation/store';
import { setSnackBarStatus, useReportedHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { openLink } from '@/platform/links';
import { useUserId } from '@/server/account';
import { useAnswerPatentSurvey } from '@/server/patient';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { arrow, cross } from './survey-icons';
import { useSurveyOffer } from './use-survey-offer';

/** Invites the patient to a survey outside the app, once; either way it counts as answered. */
export function PatientSurvey() {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const language = useLang();
  const rtl = useRtl();
  const userId = useUserId();
  const { mutate: markAnswered, isPending } = useAnswerPatentSurvey();
  const reportHeight = useReportedHeight('patientSurveyHeight');
  const offer = useSurveyOffer();
  if (!offer || isPending || !userId) return null;

  const dismiss = () => {
    markAnswered(
      { id: userId, body: { answeredPatientSurvey: true } },
      {
        onSuccess: ([patient]) => {
          if (!patient || store.getState().auth.user?.user?.id !== userId) return;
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
      style={[styles.bar, { backgroundColor: colors.GreenBase }]}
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

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 5,
    bottom: aboveBottomBar,
    width: screenWidth,
    alignSelf: 'center',
    paddingHorizontal: across.close,
  },
  button: { width: height(40), height: height(40), alignItems: 'center', justifyContent: 'center' },
  invitation: { flex: 1, minHeight: height(40), justifyContent: 'center', paddingVertical: down.tight },
  title: { flex: 1 },
});
