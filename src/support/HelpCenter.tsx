import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { sessionStart } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { mayBeCancelled, useCancelReasons } from '@/server/appointments';
import { useOwnAppointment } from '@/shared/current-appointment';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** Help with the session that the patient comes from. Answers to other questions are still to come. */
export default function HelpCenter() {
  const navigation = useRootNavigation();
  const { bottom } = useCustomInsets();
  const { appointment } = useOwnAppointment();
  const { data: cancelReasons = [] } = useCancelReasons();
  const cancel = () =>
    appointment &&
    navigation.navigate('ChatCancelAppointmentScreen', {
      cancelReasons,
      appointmentStartsAt: sessionStart(appointment),
      appointmentID: appointment._id,
    });
  return (
    <AppScreenContainer bottomInsets={bottom}>
      <AppHeader hideBorder title={strings.help} />
      <LaterNotice />
      {appointment && mayBeCancelled(appointment, cancelReasons) ? (
        <View style={styles.foot}>
          <ActionButton kind="destructive" btnText={strings.cancelSession} onPress={cancel} />
        </View>
      ) : null}
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  foot: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.near },
});
