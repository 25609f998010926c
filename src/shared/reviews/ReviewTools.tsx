import { StyleSheet, View } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { givenStars, type StarCounts } from './given-stars';
import { grayStarIcon, goldStarIcon } from './icons';

interface ReviewToolsProps<Order extends ReviewSorting> extends SortComponentProps<Order> {
  counts: StarCounts | undefined;
  /** If set, only reviews with this number of stars are shown. */
  rate: number | null;
  setRate: (rate: number | null) => void;
}

/** Chooses which reviews show, in which order. It stays if none match, or there would be no way back. */
export function ReviewTools<Order extends ReviewSorting>(props: ReviewToolsProps<Order>) {
  const { counts, rate, setRate, ...sorting } = props;
  const values = givenStars(counts);
  return (
    <Row alignItems="center" borderVariant="Gray03" style={styles.tools}>
      <Row style={[styles.chips, { gap: values.length === 5 ? across.close : across.near }]}>
        {values.map(({ stars }) => (
          <StarChip
            key={stars}
            stars={stars}
            isChosen={stars === rate}
            onPress={() => setRate(stars === rate ? null : stars)}
          />
        ))}
      </Row>
      <VariantView variant="Gray01" style={styles.divider} />
      <SortComponent {...sorting} />
    </Row>
  );
}

interface StarChipProps {
  stars: number;
  isChosen: boolean;
  onPress: () => void;
}

function StarChip({ stars, isChosen, onPress }: StarChipProps) {
  const { Orange01, Orange02, Gray02 } = useColors();
  const look = isChosen
    ? { backgroundColor: Orange02, borderColor: Orange01 }
    : { backgroundColor: Gray02, borderColor: Gray02 };
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={0.7}
      hitSlop={{ top: 6, bottom: 6 }}
      aria-label={String(strings.formatString(strings.starsOfFive, { val: stars }))}
      aria-selected={isChosen}
      style={[styles.chip, look]}
    >
      <Row alignItems="center" style={styles.star}>
        <AppText look="note" strong variant={isChosen ? 'BlackBase' : 'GrayBase'}>
          {stars}
        </AppText>
        <View>
          <AppIcon icon={isChosen ? goldStarIcon : grayStarIcon} size={12} />
        </View>
      </Row>
    </Touchable>
  );
}

const labels = {
  DESC: () => strings.newest,
  ASC: () => strings.oldest,
  LIKES: () => strings.mostLiked,
};

type ReviewSorting = keyof typeof labels;

interface SortComponentProps<Order extends ReviewSorting> {
  order: Order;
  setOrder: (order: Order) => void;
  /** The orders that these reviews have. Not all reviews can be liked, for instance. */
  orders: readonly Order[];
}

/** The order of the reviews. */
function SortComponent<Order extends ReviewSorting>(props: SortComponentProps<Order>) {
  const { order: chosen, setOrder, orders } = props;
  return (
    <Menu
      label={`${strings.sort}: ${labels[chosen]()}`}
      style={styles.button}
      button={
        <Row alignItems="center" variant="Gray02" style={styles.pill}>
          <AppText look="note" strong>
            {labels[chosen]()}
          </AppText>
          <AppIcon icon={chevronDownIcon} size={12} />
        </Row>
      }
    >
      {orders.map((order) => (
        <MenuItem
          key={order}
          label={labels[order]()}
          isChosen={order === chosen}
          onPress={() => setOrder(order)}
        />
      ))}
    </Menu>
  );
}

const styles = StyleSheet.create({
  tools: { flexWrap: 'wrap', rowGap: down.near, paddingBottom: down.edge, borderBottomWidth: 1 },
  chips: { flexShrink: 0 },
  chip: {
    height: tall.chip,
    paddingHorizontal: across.close,
    borderWidth: 1,
    borderRadius: corner.round,
    justifyContent: 'center',
  },
  star: { gap: 2 },
  divider: { width: 1, height: down.edge, marginHorizontal: across.close },
  button: { borderRadius: corner.round },
  pill: { height: tall.chip, paddingHorizontal: across.near, gap: across.tight, borderRadius: corner.round },
});
