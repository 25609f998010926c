import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import {
  type CommunityPost,
  type PostSort,
  useGetCommunityTopicPosts,
  useGetMyPosts,
} from '@/server/community';
import { extendResult } from '@/server/query';
import { PagedList, type PagedListProps, type Pages } from '@/ui-kit/lists/PagedList';
import { PlainView } from '@/ui-kit/view/Plain';
import { CommunityPostCard, LoadingCommunityPostCard } from './CommunityPostCard';
import { PostSheets, usePostSheets } from './PostSheets';
import { TopicDetailsEmptyPosts } from './TopicDetailsEmptyPosts';
import { useLiveReactions } from './use-live-reactions';
import { useSteady } from './use-steady';

interface LivePostsProps extends Pick<
  PagedListProps<CommunityPost>,
  'empty' | 'renderAbove' | 'room' | 'ListHeaderComponent' | 'onEndReachedThreshold'
> {
  pages: Pages<CommunityPost>;
  /** The order of the feed from which the patient came. */
  sort?: PostSort;
  onMoreActionPress: (post: CommunityPost) => void;
}

/** Posts with everything that their cards open. Other members' reactions come while one reads. */
export function LivePosts({ pages, sort, onMoreActionPress, ...list }: LivePostsProps) {
  const { card, sheets } = usePostSheets();
  const actions = useSteady({ ...card, onMoreActionPress });
  useLiveReactions();
  return (
    <>
      <PagedList
        {...list}
        pages={extendResult(pages, { data: pages.data && eachOnce(pages.data) })}
        renderItem={({ item }) => <CommunityPostCard item={item} sort={sort} {...actions} />}
        inColumns
        lineStyle={styles.line}
        placeholder={<LoadingPosts />}
        contentContainerStyle={list.ListHeaderComponent ? undefined : styles.list}
      />
      <PostSheets {...sheets} />
    </>
  );
}

/** Somebody who posts while others read moves a post on to the next page, where it comes a second time. */
const eachOnce = (posts: readonly CommunityPost[]) => {
  const seen = new Set<string>();
  return posts.filter(({ _id }) => !seen.has(_id) && seen.add(_id));
};

const LoadingPosts = () => (
  <PlainView style={styles.line}>
    {Array.from({ length: 10 }, (_, at) => (
      <LoadingCommunityPostCard key={at} />
    ))}
  </PlainView>
);

type OtherPostsProps = Pick<LivePostsProps, 'sort' | 'onMoreActionPress'>;

/** All posts of one topic. */
export function TopicPostsList({ topicId, ...posts }: OtherPostsProps & { topicId: string }) {
  return (
    <LivePosts {...posts} pages={useGetCommunityTopicPosts(topicId)} empty={<TopicDetailsEmptyPosts />} />
  );
}

/** What the patient has written. */
export function MyPostsList(posts: OtherPostsProps) {
  return <LivePosts {...posts} pages={useGetMyPosts()} empty={<TopicDetailsEmptyPosts />} />;
}

const styles = StyleSheet.create({
  list: { paddingTop: down.edge },
  line: { paddingHorizontal: across.edge },
});
