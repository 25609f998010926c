import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, phoneWidth } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { alertIcon, noInsuranceIcon } from '../icons';
import { SupportedInsurers } from '../insurers';

/** In place of the policies, as long as none is linked. */
export function NoInsurance({ onAddPress }: { onAddPress: () => void }) {
  // The card of a running session lies higher here than its own height, above the button that comes with a policy.
  const isCovered = useOngoingAppointmentHeight() > 0;
  return (
    <View style={[styles.page, isCovered && styles.covered]}>
      <View style={styles.note}>
        <AppIcon icon={noInsuranceIcon} width={116} height={99} />
        <AppText look="subject" textAlign="center" accessibilityRole="header">
          {strings.noInsurance}
        </AppText>
        <AppText look="text" variant="Black02" textAlign="center">
          {strings.noInsuranceMessage}
        </AppText>
      </View>
      <ActionButton btnText={strings.linkNow} onPress={onAddPress} />
      <VariantView borderVariant="Gray03" style={styles.insurers}>
        <AppText look="text" strong>
          {strings.supportedInsurers}
        </AppText>
        <SupportedInsurers />
        <Row alignItems="center" style={styles.shared}>
          <AppIcon icon={alertIcon} size={20} />
          <AppText look="tiny" variant="Black02" style={styles.text}>
            {strings.insuranceDataShared}
          </AppText>
        </Row>
      </VariantView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, flexGrow: 1, justifyContent: 'center', gap: down.apart, paddingVertical: down.edge },
  covered: { paddingBottom: height(104) },
  note: { alignItems: 'center', gap: down.close },
  insurers: { gap: down.near, padding: across.edge, borderWidth: 1, borderRadius: corner.box },
  shared: { gap: across.close },
  text: { flex: 1 },
});
