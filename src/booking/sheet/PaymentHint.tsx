import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { circle, dot, outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const infoIcon = outline(`${circle(12, 12, 9.25)}M12 11.25v5${dot(12, 7.9)}`);

/** Whoever buys several sessions pays for all of them at once. */
export function PaymentHint() {
  const { Orange02 } = useColors();
  return (
    <FadeIn duration={500} style={[styles.box, { backgroundColor: Orange02 }]}>
      <Row alignItems="center" style={styles.row}>
        <AppIcon icon={infoIcon} size={20} variant="OrangeBase" variantType="stroke" />
        <AppText look="note" style={styles.text}>
          {strings.paymentHint}
        </AppText>
      </Row>
    </FadeIn>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: corner.box, marginHorizontal: across.edge, marginBottom: down.near },
  row: { gap: across.close, padding: across.near },
  text: { flex: 1 },
});
