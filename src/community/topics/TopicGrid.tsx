import { type ReactElement, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { type CommunityTopic, type useTopics } from '@/server/community';
import { extendResult } from '@/server/query';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Row } from '@/ui-kit/view/Row';

interface TopicGridProps {
  topics: ReturnType<typeof useTopics>;
  renderTopic: (topic: CommunityTopic) => ReactElement;
  /** Called once the patient has refreshed the topics. */
  onRefreshed?: () => void;
  /** Below the last row. */
  footer?: ReactNode;
}

/** All topics, as many side by side as fit. */
export function TopicGrid({ topics, renderTopic, onRefreshed, footer }: TopicGridProps) {
  const columns = Math.max(1, Math.floor(useWindowDimensions().width / width(183)));
  const rows = topics.data && inRows(topics.data, columns);
  const refresh = async () => {
    const { isSuccess } = await topics.refetch();
    if (isSuccess) onRefreshed?.();
  };
  return (
    <PagedList
      key={columns}
      pages={extendResult(topics, { data: rows, refresh })}
      keyExtractor={([first]) => first!._id}
      renderItem={({ item: row }) => <GridRow columns={columns}>{row.map(renderTopic)}</GridRow>}
      placeholder={<LoadingTopics columns={columns} />}
      footer={footer}
      hideIndicator
      lineStyle={styles.line}
      contentContainerStyle={styles.list}
    />
  );
}

const inRows = <Item,>(items: readonly Item[], columns: number) =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_, at) =>
    items.slice(at * columns, (at + 1) * columns),
  );

/** Its cells stay equally wide when the last row isn't full. */
const GridRow = ({ columns, children }: { columns: number; children: ReactElement[] }) => (
  <Row style={styles.row}>
    {Array.from({ length: columns }, (_, at) => (
      <View key={at} style={styles.cell}>
        {children[at]}
      </View>
    ))}
  </Row>
);

const LoadingTopics = ({ columns }: { columns: number }) => (
  <View style={styles.loading}>
    {[0, 1, 2].map((row) => (
      <GridRow key={row} columns={columns}>
        {Array.from({ length: columns }, (_, at) => (
          <ShimmerTopicCard key={at} />
        ))}
      </GridRow>
    ))}
  </View>
);

/** A card that is still loading. */
export const ShimmerTopicCard = () => (
  <View style={topicCard}>
    <AppShimmerPlaceholder style={{ width: width(65), height: width(65), borderRadius: corner.box }} />
    <AppShimmerPlaceholder style={{ width: '70%', height: down.edge }} />
    <Row style={styles.counts}>
      <AppShimmerPlaceholder style={styles.count} />
      <AppShimmerPlaceholder style={styles.count} />
    </Row>
    <AppShimmerPlaceholder style={{ width: '100%', height: width(32), borderRadius: corner.field }} />
  </View>
);

/** The frame of every topic's card. */
export const topicCard = {
  alignItems: 'center',
  gap: down.near,
  padding: across.edge,
  borderRadius: corner.box,
  backgroundColor: '#FFFFFF',
  boxShadow: '0 2px 12px rgba(10, 19, 38, 0.08)',
} as const;

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge, paddingTop: down.apart },
  line: { paddingBottom: across.edge },
  loading: { gap: across.edge },
  row: { gap: across.edge },
  cell: { flex: 1 },
  counts: { gap: 6 },
  count: { width: '30%', height: width(10) },
});
