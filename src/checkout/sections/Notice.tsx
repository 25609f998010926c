import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { orangeAlertIcon } from '@/shared/payment-marks/icons';

/** What the patient should know of the purchase, in orange. */
export const Notice = ({ children }: { children: string }) => (
  <Row alignItems="center" variant="Orange02" style={styles.notice}>
    <AppIcon icon={orangeAlertIcon} size={20} />
    <AppText look="note" style={styles.text}>
      {children}
    </AppText>
  </Row>
);

const styles = StyleSheet.create({
  notice: {
    marginHorizontal: across.edge,
    borderRadius: corner.box,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    gap: across.close,
  },
  // The palette's orange can't be read on a light ground.
  text: { flex: 1, color: '#9A5B00' },
});
