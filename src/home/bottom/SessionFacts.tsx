import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { calendarDateIcon, durationIcon } from '@/appointments/card/icons';
import { uniqueIdIcon } from '@/appointments/details/icons';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type SessionRecord } from '@/server/appointments';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { dayOfSession } from './session-words';

/** What the folded card has no room for. */
export function SessionFacts({ appointment }: { appointment: SessionRecord }) {
  const { uniqueID, duration, type } = appointment;
  const facts = [
    { icon: uniqueIdIcon, label: strings.appointmentId, value: uniqueID },
    {
      icon: durationIcon,
      label: strings.appointmentDuration2,
      value: duration && `${duration} ${strings.minutes}`,
    },
    { icon: calendarDateIcon, label: strings.date, value: type !== 'instant' && dayOfSession(appointment) },
  ];
  return (
    <Animated.View entering={FadeInDown}>
      <Row borderVariant="Gray03" style={styles.facts}>
        {facts.map(({ icon, label, value }) => (
          <View key={label} style={styles.fact}>
            {value ? (
              <>
                <Row alignItems="center" style={styles.label}>
                  <AppIcon icon={icon} size={20} />
                  <AppText look="note" variant="GrayBase" style={styles.word}>
                    {label}
                  </AppText>
                </Row>
                <AppText look="text" strong>
                  {value}
                </AppText>
              </>
            ) : null}
          </View>
        ))}
      </Row>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  facts: { borderTopWidth: 1, marginTop: down.near, paddingTop: down.edge, gap: across.near },
  // A label can need two lines; the values stay side by side.
  fact: { flex: 1, gap: down.tight, justifyContent: 'space-between' },
  label: { gap: across.tight },
  word: { flexShrink: 1 },
});
