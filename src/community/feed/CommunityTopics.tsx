import { StyleSheet, View } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { type PostSort, useTopics } from '@/server/community';
import { WebengageComponent } from '@/shared/WebengageComponent';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

const orders = [
  { label: 'mostReplies', sortBy: 'commentsCount', sortType: -1 },
  { label: 'mostInteractive', sortBy: 'reactionsCount', sortType: -1 },
  { label: 'newest', sortBy: 'createdAt', sortType: -1 },
  { label: 'oldest', sortBy: 'createdAt', sortType: 1 },
] as const;

interface CommunityTopicsProps {
  sort: PostSort;
  setSort: (sort: PostSort) => void;
}

/** How many topics stand above the posts; the others are one press away. */
const FIRST = 5;

/** The head of the feed: the ways into the topics, and the order of the posts. */
export function CommunityTopics({ sort, setSort }: CommunityTopicsProps) {
  const { data: topics, isError } = useTopics();
  if (isError && !topics) return null;
  return (
    <View style={styles.topics}>
      <WebengageComponent screenName="halvio-community" androidPropertyId="7" iosPropertyId={7} />
      <SidewaysRow contentContainerStyle={styles.chips}>
        {topics ? (
          <>
            {topics.slice(0, FIRST).map((item) => (
              <TopicsItem
                key={item._id}
                icon={item.icon}
                name={localText(item.name)}
                onPress={() => navigate('TopicDetailsScreen', { item, sort })}
              />
            ))}
            <TopicsItem name={strings.showAll} onPress={() => navigate('topics', { sort })} />
          </>
        ) : (
          Array.from({ length: FIRST }, (_, at) => (
            <AppShimmerPlaceholder key={at} width={94} height={tall.chip + 12} style={styles.loading} />
          ))
        )}
      </SidewaysRow>
      <Row alignItems="center" justifyContent="space-between" style={styles.title}>
        <AppText look="text" strong accessibilityRole="header">
          {strings.thePosts}
        </AppText>
        <OrderMenu sort={sort} setSort={setSort} />
      </Row>
    </View>
  );
}

interface TopicsItemProps {
  icon?: string;
  name: string;
  onPress: () => void;
}

function TopicsItem({ icon, name, onPress }: TopicsItemProps) {
  const { Gray03 } = useColors();
  return (
    <Touchable activeOpacity={0.7} onPress={onPress} style={[styles.chip, { borderColor: Gray03 }]}>
      <Row alignItems="center" style={styles.chipWords}>
        {icon ? <AppText look="body">{icon}</AppText> : null}
        <AppText look="text">{name}</AppText>
      </Row>
    </Touchable>
  );
}

function OrderMenu({ sort, setSort }: CommunityTopicsProps) {
  const { Gray02 } = useColors();
  const isChosen = ({ sortBy, sortType }: PostSort) => sortBy === sort.sortBy && sortType === sort.sortType;
  const current = strings[orders.find(isChosen)?.label ?? 'newest'];
  return (
    <Menu
      label={`${current}, ${strings.sortPosts}`}
      style={[styles.order, { backgroundColor: Gray02 }]}
      button={
        <Row alignItems="center" justifyContent="center" style={styles.orderWords}>
          <AppText look="note" strong variant="Black02">
            {current}
          </AppText>
          <AppIcon icon={chevronDownIcon} size={16} />
        </Row>
      }
    >
      {orders.map(({ label, ...order }) => (
        <MenuItem
          key={label}
          label={strings[label]}
          isChosen={isChosen(order)}
          onPress={() => setSort(order)}
        />
      ))}
    </Menu>
  );
}

const styles = StyleSheet.create({
  topics: { gap: down.edge },
  chips: { gap: across.edge, paddingHorizontal: across.edge },
  loading: { borderRadius: corner.round },
  chip: {
    borderWidth: 1,
    borderRadius: corner.round,
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    justifyContent: 'center',
  },
  chipWords: { gap: across.close },
  title: { paddingHorizontal: across.edge },
  order: { minWidth: 96, minHeight: tall.chip, justifyContent: 'center', borderRadius: corner.round },
  orderWords: { gap: across.tight, paddingHorizontal: across.near },
});
