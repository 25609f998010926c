import { StyleSheet, View } from 'react-native';
import { type ConsultantCardItem } from '@/consultants/search';
import { useRtl } from '@/foundation/language';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Column } from '@/ui-kit/view/Column';
import { Row } from '@/ui-kit/view/Row';
import { crownDiscIcon, starIcon } from './icons';
import { Portrait } from './Portrait';

interface PersonProps {
  item: ConsultantCardItem;
}

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The upper half of a card: face, name, field, and what others say. */
export function Person({ item }: PersonProps) {
  const colors = useColors();
  const rtl = useRtl();
  const field = localText(item.subTypeId.name) || item.speciality;
  return (
    <Row style={styles.row}>
      <Portrait uri={item.profile_image} blurhash={item.profile_image_hash}>
        {item.isHalvioPlus ? (
          <View
            role="img"
            aria-label={strings.halvioPlus}
            style={[styles.plus, { backgroundColor: colors.WhiteBase }, rtl ? { left: 0 } : { right: 0 }]}
          >
            <AppIcon icon={crownDiscIcon} size={16} />
          </View>
        ) : null}
      </Portrait>
      <Column style={styles.texts}>
        <AppText size={15} weight="600">
          {item.displayName}
        </AppText>
        <AppText size={13} variant="GrayBase">
          {[capital(item.typeName), field].filter(Boolean).join(' · ')}
        </AppText>
        <Row alignItems="center" style={styles.marks}>
          {item.totalRates ? (
            <>
              <AppIcon icon={starIcon} size={14} />
              <AppText size={13} weight="500">
                {item.rating.toFixed(1)}
              </AppText>
              <AppText size={13} variant="GrayBase">{`(${item.totalRates})`}</AppText>
            </>
          ) : null}
          {item.badge ? (
            <View style={[styles.badge, { backgroundColor: item.badge.backgroundColor }]}>
              <AppText size={11} weight="500" style={[styles.badgeText, { color: item.badge.color }]}>
                {item.badge.text}
              </AppText>
            </View>
          ) : null}
        </Row>
      </Column>
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { gap: width(12), alignItems: 'flex-start' },
  texts: { flex: 1, gap: width(4) },
  plus: { position: 'absolute', bottom: -width(2), padding: width(2), borderRadius: 20 },
  // Rows without a mark are as high as those with one.
  marks: { gap: width(4), minHeight: width(20) },
  badge: { borderRadius: 20, paddingHorizontal: width(6), paddingVertical: width(2) },
  badgeText: { lineHeight: width(16) },
});
