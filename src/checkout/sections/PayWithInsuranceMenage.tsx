import { StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { usePaymentContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { SectionBox } from './SectionBox';

/** Lets a patient whose insurance covers the session pay for it without. */
export function PayWithInsuranceMenage() {
  const { insuranceData } = usePaymentContext();
  if (typeof insuranceData.insuranceCost !== 'number') return null;
  return (
    <Animated.View layout={LinearTransition}>
      <SectionBox>
        <Row alignItems="center" style={styles.row}>
          <View style={styles.words}>
            <AppText look="text" strong>
              {strings.insuranceUsage}
            </AppText>
            <AppText look="note" variant="GrayBase">
              {strings.insuranceUsageDisc}
            </AppText>
          </View>
          <ToggleInsurance />
        </Row>
      </SectionBox>
    </Animated.View>
  );
}

export function ToggleInsurance() {
  const { isInsuranceUsageToggleEnabled, setInsuranceUsageToggleEnabled, loading } = usePaymentContext();
  return (
    <ToggleSwitch
      label={strings.insuranceUsage}
      isOn={isInsuranceUsageToggleEnabled}
      isDisabled={loading}
      onToggle={setInsuranceUsageToggleEnabled}
    />
  );
}

const styles = StyleSheet.create({
  row: { gap: across.near, paddingVertical: down.near },
  words: { flex: 1, gap: down.tight },
});
