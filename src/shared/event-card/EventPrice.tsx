import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { type EventRecord } from '@/server/events';
import { Joined } from '@/shared/card-facts';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { readAs, unread } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';

/** What an event costs, or that the patient has joined it already. */
export function EventPrice({ item }: { item: EventRecord }) {
  if (item.isSubscribed) return <Joined size={20} />;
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
    <View {...readAs(`${value} ${strings.ryal}`)} aria-hidden={isFormer} style={styles.amount}>
      <AppIcon icon={sarIcon} size={isFormer ? 14 : 16} variant={color} variantType="fill" />
      <AppText
        {...unread}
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
  prices: { gap: across.close },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  former: { textDecorationLine: 'line-through' },
});
