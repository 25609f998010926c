import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { type BookingSuccessParams } from '../routes';
import { kindOf } from './success-kind';
import { useNextSteps } from './use-next-steps';

interface FooterProps {
  params: BookingSuccessParams;
  /** Missing where nothing belongs into a calendar. */
  addToCalendar?: () => void;
  /** The time to be written down is known. */
  canAddToCalendar: boolean;
}

/** The only ways out of the success screen. */
export function Footer({ params, addToCalendar, canAddToCalendar }: FooterProps) {
  const kind = kindOf(params);
  const { main, home } = useNextSteps(kind, params);
  return (
    <View style={styles.bar}>
      <ActionButton
        kind={kind === 'laboratory' ? 'secondary' : 'main'}
        btnText={main.label}
        onPress={main.go}
      />
      {home ? <ActionButton kind="secondary" btnText={home.label} onPress={home.go} /> : null}
      {addToCalendar ? (
        <ActionButton
          kind="secondary"
          btnText={strings.addToCalendar}
          enabled={canAddToCalendar}
          onPress={addToCalendar}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...phoneWidth, gap: down.edge, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
