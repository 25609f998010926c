import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { phoneSvg } from '@/ui-kit/icons/contact';
import { personSvg } from '@/ui-kit/icons/people';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { callNumber } from './call-number';

interface PublicNumber {
  nameAr: string;
  nameEn: string;
  number: string | number;
}

/** A card of a public phone number; a tap opens the dialler with it. */
export function NumberItem({ number: entry }: { number: PublicNumber }) {
  const rtl = useRtl();
  const name = rtl ? entry.nameAr : entry.nameEn;
  return (
    <Touchable
      activeOpacity={1}
      aria-label={`${name}, ${entry.number}`}
      onPress={() => void callNumber(String(entry.number))}
    >
      <Row
        alignItems="center"
        justifyContent="space-between"
        borderVariant="lightGreyBorder"
        style={styles.card}
      >
        <Row alignItems="center" style={styles.start}>
          <VariantView variant="lighterBlue" style={styles.circle}>
            <SvgMarkup xml={personSvg} />
          </VariantView>
          <View style={[styles.texts, rtl ? { marginRight: across.edge } : { marginLeft: across.edge }]}>
            <AppText variant="fontDark" look="text" strong numberOfLines={3} style={styles.name}>
              {name}
            </AppText>
            <AppText variant="fontGrey" look="note" numberOfLines={1}>
              {entry.number}
            </AppText>
          </View>
        </Row>
        <View style={styles.phone}>
          <SvgMarkup xml={phoneSvg} />
        </View>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    borderWidth: 1,
    borderRadius: corner.field,
    padding: across.edge,
    marginVertical: down.close,
  },
  start: { flex: 1 },
  phone: { flexShrink: 0 },
  circle: {
    width: width(40),
    height: width(40),
    borderRadius: width(20),
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { width: '75%', flexShrink: 1 },
  name: { marginBottom: down.close },
});
