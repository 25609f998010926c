import { StyleSheet, View } from 'react-native';
import { corner } from '@/foundation/look';
import { useHalvioPlusSubscription } from '@/server/membership';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { outline } from '@/ui-kit/icons/draw';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** Promises the money back to patients who aren't satisfied. A membership has terms of its own. */
export function RamadanGoldenWarrantyBanner() {
  const { isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  const { data: settings } = useAppSettings();
  if (isHalvioPlusSubscribed || !settings?.showGuaranteeBanner) return null;
  const [start, refund, link, guarantee, end] = strings.GoldenWarantyTitle.map((piece) => piece.trim());
  return (
    <Row alignItems="center" variant="Orange02" style={styles.card}>
      <View style={styles.square}>
        <AppIcon icon={guaranteeIcon} />
      </View>
      <AppText look="text" size={14} style={styles.text}>
        {`${start} `}
        <AppText weight="600">{refund}</AppText>
        {` ${link} `}
        <AppText weight="700">{guarantee}</AppText>
        {` ${end}`}
      </AppText>
    </Row>
  );
}

/** A chart in its frame, and a mark that it is all right. */
const guaranteeIcon = outline(
  'M13 3.25H6.75a3.5 3.5 0 0 0-3.5 3.5v10.5a3.5 3.5 0 0 0 3.5 3.5h10.5a3.5 3.5 0 0 0 3.5-3.5V11M8 16.25v-3M12 16.25V9.5M16 16.25v-4M16 5.25l1.75 1.75 3.5-3.75',
  { color: '#B76E00' },
);

const styles = StyleSheet.create({
  card: {
    minHeight: width(60),
    marginTop: height(16),
    marginHorizontal: width(16),
    paddingHorizontal: width(12),
    paddingVertical: width(10),
    borderRadius: corner.box,
    gap: width(12),
  },
  square: {
    width: width(38),
    height: width(38),
    borderRadius: corner.box,
    backgroundColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flex: 1, lineHeight: height(21) },
});
