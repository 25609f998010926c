import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useOwnAppointment } from '@/shared/sessions/current-appointment';
import { useCancelling } from '@/shared/sessions/open';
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
  const cancel = useCancelling(useOwnAppointment(appointmentId).appointment);
  if (!cancel) return null;
  return (
    <View style={styles.foot}>
      <ActionButton kind="destructive" btnText={strings.cancelSession} onPress={cancel} />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.near },
});
