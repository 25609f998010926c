import { StyleSheet, View } from 'react-native';
import { across, down, tall } from '@/foundation/look';
import { type CurrentAppointment } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { addToCalendarIcon, rescheduleIcon } from './icons';

interface AppointmentDetailsAddToCalendarProps {
  appointment: CurrentAppointment;
  /** The session has not begun. */
  showAddToCalender: boolean;
  addToCalendar: () => void;
  /** Opens the free times of the consultant. */
  onReschedule: () => void;
}

/** Only a time that was booked and paid for can be changed for another one. */
export const mayBeMoved = ({
  type,
  status,
  appointment_status,
  consultant,
  isVelmorAppointment,
}: CurrentAppointment) =>
  type === 'scheduled' &&
  status === 'pending' &&
  appointment_status !== 'un-paid' &&
  Boolean(consultant?._id) &&
  !isVelmorAppointment;

/** What a patient can do about the time of a session that is still to come. */
export function AppointmentDetailsAddToCalendar(props: AppointmentDetailsAddToCalendarProps) {
  const { appointment, showAddToCalender, addToCalendar, onReschedule } = props;
  // A reassurance session has no hour: the consultant answers throughout the day.
  if (!showAddToCalender || appointment.status !== 'pending' || appointment.isVelmorAppointment) return null;
  return (
    <View style={styles.block}>
      <Action
        icon={addToCalendarIcon}
        title={strings.addToCalendar}
        subtitle={strings.addToCalendarHint}
        onPress={addToCalendar}
      />
      {mayBeMoved(appointment) ? (
        <Action
          icon={rescheduleIcon}
          title={strings.reschedule}
          subtitle={strings.rescheduleHint}
          onPress={onReschedule}
        />
      ) : null}
    </View>
  );
}

interface ActionProps {
  icon: string;
  title: string;
  subtitle: string;
  onPress: () => void;
}

const Action = ({ icon, title, subtitle, onPress }: ActionProps) => (
  <Touchable activeOpacity={0.7} aria-label={title} onPress={onPress}>
    <Row alignItems="center" style={styles.action}>
      <VariantView variant="Gray02" style={styles.disc}>
        <AppIcon icon={icon} size={20} />
      </VariantView>
      <View style={styles.texts}>
        <AppText look="text" strong>
          {title}
        </AppText>
        <AppText look="note" variant="GrayBase">
          {subtitle}
        </AppText>
      </View>
    </Row>
  </Touchable>
);

const styles = StyleSheet.create({
  block: { paddingHorizontal: across.edge, gap: down.close },
  action: { gap: across.near, minHeight: tall.row },
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
