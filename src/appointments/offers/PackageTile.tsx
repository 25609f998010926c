/*
 * Draws one package as a radio button, with its number of sessions on one side and its price on
 * the other. The choice is kept by the caller: `isChosen` only colours the border and the tag, and
 * a press is handed on. A discount above 0 adds the saving and the former price, struck through. A
 * price that ends with the offer adds a tag with the time left, which is also given the callback
 * for expiry.
 */
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { Amount } from '@/shared/price/Amount';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type OfferedPackage, type priceOf } from './plan-offer';
import { ValidTo } from './ValidTo';

interface PackageTileProps {
  offered: OfferedPackage;
  /**
   * Taken from `priceOf` itself, so a change to its result shows up here when types are checked.
   */
  price: ReturnType<typeof priceOf>;
  /**
   * Without it no tag is drawn, even for a price that ends with the offer; 0 counts as no date
   * too.
   */
  endDate: string | number | undefined;
  isChosen: boolean;
  onPress: () => void;
  onExpired: () => void;
}

/** So many sessions, what they cost and what the patient saves. */
export function PackageTile({ offered, price, endDate, isChosen, onPress, onExpired }: PackageTileProps) {
  const { numberOfAppointments: count } = offered;
  // Picks the side of the tag by reading direction. The hook stands up here because the tag is
  // conditional and hooks must run in every render.
  const end = useRtl() ? styles.atLeft : styles.atRight;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      activeOpacity={0.8}
      onPress={onPress}
      style={styles.tile}
    >
      <Row
        alignItems="center"
        variant="WhiteBase"
        borderVariant={isChosen ? 'Support-3/Base' : 'Gray03'}
        style={styles.box}
      >
        <View style={styles.words}>
          <AppText look="text" strong>
            {count === 1 ? strings.oneSession : strings.packageSessions(count)}
          </AppText>
          {price.discount > 0 ? (
            <AppText look="note" style={styles.saving}>
              {String(strings.formatString(strings.savePercentage, { number: price.discount }))}
            </AppText>
          ) : null}
        </View>
        <View style={styles.amounts}>
          {price.discount > 0 ? (
            <View style={styles.former}>
              <Amount look="note" variant="GrayBase">
                {price.full}
              </Amount>
              <VariantView variant="GrayBase" style={styles.line} />
            </View>
          ) : null}
          <Amount weight="700">{price.price}</Amount>
        </View>
      </Row>
      {price.endsWithOffer && endDate ? (
        <VariantView variant={isChosen ? 'Support-3/Base' : 'Support-3/03'} style={[styles.time, end]}>
          <ValidTo date={endDate} selected={isChosen} setIsOfferExpired={onExpired} />
        </VariantView>
      ) : null}
    </Touchable>
  );
}

/**
 * The tag is 24 high and starts at the top of the tile, while the box starts 12 lower, so its
 * border passes behind the middle of the tag. The padding stays when there is no tag, which keeps
 * the boxes evenly spaced.
 */
const TIME = 24;

/**
 * `line` has no `top`: the centring in `former` puts it at half the height of the amount, where it
 * strikes the old price through. The minimum height keeps a tile without a discount from becoming
 * much lower than its neighbours.
 */
const styles = StyleSheet.create({
  tile: { borderRadius: corner.box, paddingTop: TIME / 2 },
  box: {
    borderWidth: 1,
    borderRadius: corner.box,
    gap: across.near,
    paddingHorizontal: across.edge,
    paddingVertical: down.edge,
    minHeight: 84,
  },
  words: { flex: 1, gap: down.tight },
  saving: { color: '#0B7D46' },
  amounts: { alignItems: 'flex-end', gap: down.tight },
  former: { justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, height: 1 },
  time: {
    position: 'absolute',
    top: 0,
    height: TIME,
    justifyContent: 'center',
    paddingHorizontal: across.close,
    borderRadius: corner.field,
  },
  atRight: { right: across.near },
  atLeft: { left: across.near },
});
