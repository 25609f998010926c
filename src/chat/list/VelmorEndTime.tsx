import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatContext } from '@/foundation/contexts';
import { across, corner, down } from '@/foundation/look';
import { useSecondsLeft } from '@/foundation/seconds-left';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text';
import { type VelmorAppointmentNode } from '@/server/chat';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { clockIcon } from './icons';

/** How long a reassurance session still lasts. */
export function VelmorEndTime({ velmorAppointment }: { velmorAppointment: VelmorAppointmentNode | null }) {
  const isVelmor = useContext(ChatContext).appointment.isVelmorAppointment;
  if (!isVelmor || !velmorAppointment || velmorAppointment.status === 'completed') return null;
  return (
    <View style={styles.place}>
      <Row variant="Blue03" alignItems="center" style={styles.pill}>
        <AppIcon icon={clockIcon} size={20} />
        <Timer expiresAt={velmorAppointment.expiresAt} />
      </Row>
    </View>
  );
}

/** Only this text is drawn again each second. */
function Timer({ expiresAt }: { expiresAt?: number }) {
  const label = getDurationLabel(useSecondsLeft(expiresAt, 0));
  return (
    <AppText look="note" strong variant="BlueBase" style={styles.digits}>
      {`${strings.appointmentEndIn} ${label}`}
    </AppText>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingVertical: down.close },
  pill: {
    gap: across.close,
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    borderRadius: corner.round,
  },
  digits: { fontVariant: ['tabular-nums'] },
});
