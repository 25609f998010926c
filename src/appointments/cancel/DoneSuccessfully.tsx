import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { height, phoneWidth } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useOwnAppointment } from '@/shared/sessions/current-appointment';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { useWayOut } from '../rating/after-session';

/** Where the card of a running session lies on this screen. */
const CARD_AT = 152;

/** Says that something the patient did has worked, and leads on. */
export default function DoneSuccessfully() {
  const { message, messageDesc, performAction, appointmentId, fromEventSurvey } =
    useRouteParams<'done-successfully'>();
  const navigation = useRootNavigation();
  const { isLeaving, leave, goBack } = useWayOut(useOwnAppointment(appointmentId).appointment);
  const sessionCard = useOngoingAppointmentHeight();
  usePageTitle(message);

  const finish = () => {
    // Takes the place of this screen where no list of events stands below it.
    if (fromEventSurvey) return navigation.popTo('events');
    if (performAction) return leave();
    goBack();
  };
  return (
    <AppScreenContainer>
      <View
        style={[
          styles.page,
          !fromEventSurvey && styles.middle,
          // The card stands higher than the buttons at the foot, and would lie over one in the middle.
          !fromEventSurvey && sessionCard > 0 && { paddingBottom: height(CARD_AT) + sessionCard + down.edge },
        ]}
      >
        <SuccessNews
          namesPage
          title={message}
          text={messageDesc}
          variant="GrayBase"
          style={fromEventSurvey && styles.filling}
        />
        <ActionButton
          btnText={fromEventSurvey ? strings.bookAnotherEvent : strings.done}
          isLoading={isLeaving}
          onPress={finish}
          btnStyle={styles.button}
        />
        {fromEventSurvey ? (
          <ActionButton
            kind="secondary"
            btnText={strings.homePage}
            onPress={() => navigation.popToTop()}
            btnStyle={styles.button}
          />
        ) : null}
      </View>
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, flex: 1, alignItems: 'center', padding: across.edge, gap: down.edge },
  middle: { justifyContent: 'center', gap: down.far },
  filling: { flex: 1, justifyContent: 'center' },
  button: { width: '90%' },
});
