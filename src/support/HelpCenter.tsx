import { StyleSheet, View } from 'react-native';
import { useClock } from '@/foundation/clock';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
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
  const { appointmentId } = useRouteParams<'HelpCenter'>();
  const { bottom } = useCustomInsets();
  return (
    <AppScreenContainer bottomInsets={bottom}>
      <AppHeader hideBorder title={strings.help} />
      <LaterNotice />
      {/* The session that was opened last would be another one than the patient means. */}
      {appointmentId ? <Cancelling key={appointmentId} appointmentId={appointmentId} /> : null}
    </AppScreenContainer>
  );
}

function Cancelling({ appointmentId }: { appointmentId: string }) {
  const navigation = useRootNavigation();
  const { appointment } = useOwnAppointment(appointmentId);
  const { data: cancelReasons = [] } = useCancelReasons();
  const isOffered = useClock(
    (now) => appointment !== null && mayBeCancelled(appointment, cancelReasons, now),
  );
  if (!appointment || !isOffered) return null;
  const cancel = () =>
    navigation.navigate('ChatCancelAppointmentScreen', {
      cancelReasons,
      appointmentStartsAt: sessionStart(appointment),
      appointmentID: appointmentId,
    });
  return (
    <View style={styles.foot}>
      <ActionButton kind="destructive" btnText={strings.cancelSession} onPress={cancel} />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.near },
});
