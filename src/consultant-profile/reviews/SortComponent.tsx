import { StyleSheet } from 'react-native';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, corner, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const orders = [
  { id: 'DESC', label: () => strings.newest, sortType: 'DESC', byLikes: false },
  { id: 'ASC', label: () => strings.oldest, sortType: 'ASC', byLikes: false },
  { id: 'LIKES', label: () => strings.mostLiked, sortType: 'DESC', byLikes: true },
] as const;

/** The order of the reviews. There is one, however many of these controls stand on the screen. */
export function SortComponent() {
  const { sortType, setSortType, sortByLikesCount, setSortByLikesCount } = useConsultantProfileContext();
  const chosen = orders.find((order) =>
    sortByLikesCount ? order.byLikes : !order.byLikes && order.sortType === sortType,
  )!;
  return (
    <Menu
      label={`${strings.sort}: ${chosen.label()}`}
      style={styles.button}
      button={
        <Row alignItems="center" variant="Gray02" style={styles.pill}>
          <AppText look="note" strong>
            {chosen.label()}
          </AppText>
          <AppIcon icon={chevronDownIcon} size={12} />
        </Row>
      }
    >
      {orders.map((order) => (
        <MenuItem
          key={order.id}
          label={order.label()}
          isChosen={order === chosen}
          onPress={() => {
            setSortType(order.sortType);
            setSortByLikesCount(order.byLikes);
          }}
        />
      ))}
    </Menu>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: corner.round },
  pill: { height: tall.chip, paddingHorizontal: across.near, gap: across.tight, borderRadius: corner.round },
});
