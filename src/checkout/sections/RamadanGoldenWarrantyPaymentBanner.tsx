import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { useHalvioPlusSubscription } from '@/server/membership';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** Promises the money back to whoever isn't satisfied. A membership has terms of its own. */
export function RamadanGoldenWarrantyPaymentBanner() {
  const { isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  const { data: settings } = useAppSettings();
  const rtl = useRtl();
  if (isHalvioPlusSubscribed || !settings?.showGuaranteeBanner) return null;
  return (
    <Row alignItems="center" style={styles.banner}>
      <View style={rtl ? null : styles.turned}>
        <AppIcon icon={refundIcon} />
      </View>
      <AppText look="note" weight="700" variant="white">
        {strings.goldGuarantee1}
      </AppText>
      <View style={styles.divider} />
      <AppText look="note" variant="white" numberOfLines={2} style={styles.text}>
        {strings.goldGuaranteePayment}
      </AppText>
    </Row>
  );
}

/** A card, and an arrow that brings back what was paid. It faces the Arabic way of reading. */
const refundIcon = outline(
  'M21.25 11V8a3 3 0 0 0-3-3H5.75a3 3 0 0 0-3 3v8a3 3 0 0 0 3 3H10M2.75 9.5h18.5M20.75 18.5h-3.5a2.25 2.25 0 0 1 0-4.5h3.5M18.75 16.5l2 2-2 2',
  { color: '#FFFFFF' },
);

const styles = StyleSheet.create({
  banner: {
    marginHorizontal: across.edge,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    borderRadius: corner.box,
    gap: across.near,
    backgroundColor: '#6B48C8',
  },
  turned: { transform: [{ scaleX: -1 }] },
  divider: { width: 1, alignSelf: 'stretch', backgroundColor: 'white', opacity: 0.3 },
  text: { flex: 1 },
});
