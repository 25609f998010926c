import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { type InstantServiceType } from '@/server/account';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { clockHands, gray, outline, ring } from '@/ui-kit/icons/draw';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { edgeOf, type InstantOffer, isGeneral, isSpecialist, NewTag, pricesOf } from './instant-service';

export const clockIcon = outline(`${ring}${clockHands}`, { color: gray });

const { Psychological_Consultation } = NewTag;

/** The parent card stays marked while one of its kinds is chosen. */
const isMarked = (tag: string, chosen: string | undefined) =>
  tag === chosen || (tag === Psychological_Consultation && isSpecialist(chosen));

/** Others step back once one is chosen; on the second page that is one of the kinds. */
const isActive = (tag: string, chosen: string | undefined) => {
  const isParent = tag === Psychological_Consultation || isGeneral(tag);
  return isMarked(tag, chosen) || (isParent ? !chosen : chosen === Psychological_Consultation);
};

const textOf = (key: string) => {
  const text: unknown = strings[key as keyof typeof strings];
  return typeof text === 'string' ? text : '';
};

interface NewInstantCardProps extends InstantOffer {
  item: InstantServiceType;
  selectedCard: InstantServiceType | undefined;
  /** Minutes. */
  duration: number;
  onSelect: (item: InstantServiceType) => void;
}

/** A service of an instant session. */
export function NewInstantCard({ item, selectedCard, duration, onSelect, ...offer }: NewInstantCardProps) {
  const rtl = useRtl();
  const colors = useColors();
  const { tag } = item;
  const isChosen = isMarked(tag, selectedCard?.tag);
  const prices = pricesOf(item, duration, offer);
  const edge = edgeOf(tag, colors);
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      activeOpacity={0.7}
      onPress={() => onSelect(item)}
      style={{ opacity: isActive(tag, selectedCard?.tag) ? 1 : 0.6 }}
    >
      <View style={[styles.card, { borderColor: colors.Gray03 }, isChosen && { borderColor: edge[0] }]}>
        <LinearGradient
          colors={edge}
          style={[styles.strip, { width: isChosen ? 8 : 4 }, rtl ? styles.right : styles.left]}
        />
        <AppText look="body" strong style={prices?.percent ? styles.besideBadge : undefined}>
          {textOf(tag) || item.category}
        </AppText>
        <AppText look="note" variant="GrayBase">
          {textOf(`${tag}-HINT`)}
        </AppText>
        <Row alignItems="center" style={styles.row}>
          <AppIcon icon={clockIcon} />
          <AppText look="note" variant="GrayBase" style={styles.length}>
            {strings.durationWith} {strings.formatString(strings.durationWithVal1, { val: duration })}
          </AppText>
          {prices?.oldPrice ? <Price amount={prices.oldPrice} isOld /> : null}
          {prices ? <Price amount={prices.price} /> : null}
        </Row>
        {prices?.percent ? (
          <View
            style={[styles.badge, { backgroundColor: colors.Green02 }, rtl ? styles.atLeft : styles.atRight]}
          >
            <AppText look="badge" variant="GreenBase">
              {strings.formatString(strings.saveWithPercentage, { percent: prices.percent })}
            </AppText>
          </View>
        ) : null}
      </View>
    </Touchable>
  );
}

/** The sign stands left of the amount in both languages. */
function Price({ amount, isOld = false }: { amount: number; isOld?: boolean }) {
  const variant = isOld ? 'GrayBase' : 'BlueBase';
  const size = isOld ? 10 : 15;
  return (
    <View style={styles.price}>
      <AppIcon icon={sarIcon} size={size} variant={variant} variantType="fill" />
      <AppText size={size} weight={isOld ? '400' : '500'} variant={variant} style={isOld && styles.struck}>
        {amountText(amount)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 2, borderRadius: corner.box, padding: across.edge, gap: down.tight, ...clipped },
  strip: { position: 'absolute', top: 0, bottom: 0 },
  left: { left: 0 },
  right: { right: 0 },
  badge: { position: 'absolute', top: 6, borderRadius: corner.field, paddingHorizontal: across.close },
  atLeft: { left: 6 },
  atRight: { right: 6 },
  besideBadge: { paddingTop: down.edge },
  row: { gap: across.close, marginTop: down.close },
  length: { flex: 1 },
  price: { flexDirection: 'row', alignItems: 'center', gap: width(4) },
  struck: { textDecorationLine: 'line-through' },
});
