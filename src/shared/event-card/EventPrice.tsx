import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { type EventRecord } from '@/server/events';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { registeredSvg } from './icons';

/** What an event costs, or that the patient has joined it already. */
export function EventPrice({ item }: { item: EventRecord }) {
  if (item.isSubscribed) {
    return (
      <Row alignItems="center" style={styles.joined}>
        <AppIcon icon={registeredSvg} size={20} />
        <AppText look="tiny" strong style={styles.green}>
          {strings.registerd}
        </AppText>
      </Row>
    );
  }
  return (
    <Row alignItems="center" style={styles.prices}>
      {item.cost ? (
        <Amount value={item.cost} />
      ) : (
        <AppText look="text" strong>
          {strings.free2}
        </AppText>
      )}
      {item.oldCost ? <Amount value={item.oldCost} isFormer /> : null}
    </Row>
  );
}

/** The sign stands left of the number in both languages. */
function Amount({ value, isFormer = false }: { value: number; isFormer?: boolean }) {
  const color: ColorName = isFormer ? 'GrayBase' : 'BlackBase';
  return (
    <View role="img" aria-hidden={isFormer} aria-label={`${value} ${strings.ryal}`} style={styles.amount}>
      <AppIcon icon={sarIcon} size={isFormer ? 14 : 16} variant={color} variantType="fill" />
      <AppText
        look="text"
        strong={!isFormer}
        size={isFormer ? 16 : 15}
        variant={color}
        textAlign="left"
        style={isFormer && styles.former}
      >
        {value}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  joined: { gap: across.tight },
  // Dark enough to be read on white.
  green: { color: '#0B7A45' },
  prices: { gap: across.close },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  former: { textDecorationLine: 'line-through' },
});
