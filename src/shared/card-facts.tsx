import { StyleSheet, View, type ViewStyle } from 'react-native';
import { across, corner, down, type Look } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { registeredSvg } from './event-card/icons';

interface FactProps {
  icon: string;
  /** Without a text the place stays empty. */
  text: string | null;
  look?: Look;
}

/** A figure with its sign, on the card of a program, a course or an event. */
export const Fact = ({ icon, text, look = 'note' }: FactProps) =>
  text ? (
    <Row alignItems="center" style={styles.fact}>
      <AppIcon icon={icon} size={20} />
      <AppText look={look} variant="GrayBase">
        {text}
      </AppText>
    </Row>
  ) : (
    <View />
  );

/** The patient has joined it already. */
export const Joined = ({ size }: { size: number }) => (
  <Row alignItems="center" style={styles.fact}>
    <AppIcon icon={registeredSvg} size={size} />
    <AppText look="tiny" strong style={styles.green}>
      {strings.registerd}
    </AppText>
  </Row>
);

interface DiscountProps {
  price: number;
  /** 0 if there is none. */
  oldPrice: number | undefined;
  /** The corner of the card that it lies in. */
  place: Pick<ViewStyle, 'left' | 'right'>;
}

/** How much cheaper it is than before. Lies over a card's picture. */
export function Discount({ price, oldPrice, place }: DiscountProps) {
  if (!oldPrice || oldPrice === price) return null;
  return (
    <View style={[styles.discount, place]}>
      <AppText look="badge" weight="600" variant="WhiteBase">
        {`${Math.round(((oldPrice - price) * 100) / oldPrice)}% ${strings.OFF}`}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  fact: { gap: across.tight },
  // Dark enough to be read on white.
  green: { color: '#0B7A45' },
  discount: {
    position: 'absolute',
    top: down.close,
    paddingHorizontal: across.close,
    paddingVertical: down.tight,
    borderRadius: corner.round,
    backgroundColor: '#DB1818',
  },
});
