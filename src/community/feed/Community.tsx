import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { communityEvents } from '@/foundation/analytics/events/community';
import { useAskAgain, useWhenInFront } from '@/foundation/navigation/hooks';
import { useRtl } from '@/foundation/language';
import { across, down, lift } from '@/foundation/look';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import {
  type CommunityPost,
  type PostSort,
  useBannersGuideCommunity,
  useFindCommunityConsultantsGuide,
  useGetCommunityPosts,
  useTopics,
} from '@/server/community';
import { extendResult } from '@/server/query';
import { CommunityConsultantsList } from '@/shared/consultant-guide/CommunityConsultantsList';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { addPostIcon, noPostsIcon } from '@/ui-kit/icons/community';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { Touchable } from '@/ui-kit/view/Touchable';
import { MoreAction } from '../actions/MoreAction';
import { CommunityBannerGuideList } from '../banners/CommunityBannerGuideList';
import { useMemberStep } from '../member-step';
import { useConnectionCheck } from '../use-connection-check';
import { CreatePostModal } from '../writing/CreatePostModal';
import { CommunityHeader } from './CommunityHeader';
import { CommunityTopics } from './CommunityTopics';
import { LivePosts } from './PostLists';

/** The community's tab: what members write about the topics that the patient follows. */
export default function Community() {
  const [sort, setSort] = useState<PostSort>({ sortBy: 'createdAt', sortType: -1 });
  const feed = useGetCommunityPosts(sort);
  const guide = useFindCommunityConsultantsGuide();
  // Without them the head of the feed is away, and with it the order.
  const topics = useTopics();
  const askForTopics = () => (topics.isError ? topics.refetch() : undefined);
  useAskAgain(topics);
  const menu = useSheet<CommunityPost>();
  const writing = useSheet();
  const rise = useSharedValue(0);
  const { isBigScreen } = useIsBigScreen();
  const { displayNoInternetModal, noInternet } = useConnectionCheck();
  const write = useMemberStep(() => {
    if (!displayNoInternetModal()) writing.open();
  });
  useWritingOnArrival(() => writing.open());
  useEffect(() => report(communityEvents.listSeen), []);
  // The patient has gone to another screen since, and comes back to the posts.
  useWhenInFront(() => menu.onClose());

  // Read here: a row that is drawn later would show the guide as it was when this was last drawn.
  const guideRow = (
    <View style={styles.guide}>
      <CommunityConsultantsList data={guide.data} isLoading={guide.isLoading} />
    </View>
  );

  const isEmpty = feed.data?.length === 0;
  const pages = extendResult(feed, {
    refetch: () => Promise.all([feed.refetch(), askForTopics()]),
    refresh: async () => void (await Promise.all([feed.refresh(), guide.onRefetch(), askForTopics()])),
  });
  return (
    <>
      <AppStatusBar barStyle={writing.show ? 'light-content' : 'dark-content'} />
      <RecedingPage behind={rise}>
        <AppScreenContainer bottomInsets={0}>
          <CommunityHeader sort={sort} />
          <View style={styles.feed}>
            {feed.data && !isEmpty ? <CommunityFloatingButton onPress={write} /> : null}
            <LivePosts
              pages={pages}
              sort={sort}
              onMoreActionPress={menu.open}
              ListHeaderComponent={isEmpty ? undefined : <FeedHead sort={sort} setSort={setSort} />}
              empty={<NoPostsComponent onPress={write} />}
              renderAbove={(index) => (hasGuideAbove(index, isBigScreen) ? guideRow : null)}
              room={BUTTON + 32}
              onEndReachedThreshold={0.5}
            />
          </View>
        </AppScreenContainer>
      </RecedingPage>
      <CreatePostModal state={writing} animatedValue={rise} />
      <MoreAction state={menu} />
      <NoInternetModal {...noInternet} />
    </>
  );
}

/** After 5, 15, 30, 45 posts and so on. Where they stand two by two, a line ends first. */
const hasGuideAbove = (index: number, isInColumns: boolean): boolean =>
  index === 5 ||
  (index > 0 && index % 15 === 0) ||
  (isInColumns && index > 0 && hasGuideAbove(index - 1, false));

/** A patient who was invited to share a story comes here to write it. */
function useWritingOnArrival(write: () => void) {
  const { showCreateModal } = (useRoute().params ?? {}) as { showCreateModal?: boolean };
  const navigation = useNavigation();
  useWhenInFront(() => {
    if (!showCreateModal) return;
    // Coming back later must not open it again.
    navigation.setParams({ showCreateModal: false } as never);
    write();
  }, [showCreateModal]);
}

interface FeedHeadProps {
  sort: PostSort;
  setSort: (sort: PostSort) => void;
}

function FeedHead(topics: FeedHeadProps) {
  const banners = useBannersGuideCommunity();
  return (
    <View style={styles.head}>
      <CommunityBannerGuideList data={banners.data} isLoading={banners.isLoading} />
      <CommunityTopics {...topics} />
    </View>
  );
}

function NoPostsComponent({ onPress }: { onPress: () => void }) {
  return (
    <ListNote icon={noPostsIcon} title={strings.noPostsTillNow} hint={strings.startPostingMessage}>
      <ActionButton btnText={strings.startPosting} onPress={onPress} btnStyle={styles.start} />
    </ListNote>
  );
}

/** Points of the design canvas. */
const BUTTON = 64;

function CommunityFloatingButton({ onPress }: { onPress: () => void }) {
  const { BlueBase } = useColors();
  const rtl = useRtl();
  return (
    <Touchable
      aria-label={strings.createPost}
      activeOpacity={0.8}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: BlueBase },
        rtl ? { left: across.edge } : { right: across.edge },
      ]}
    >
      <AppIcon icon={addPostIcon} size={32} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  feed: { flex: 1 },
  head: { gap: down.edge, paddingVertical: down.edge },
  start: { marginTop: down.far, paddingHorizontal: across.far },
  /** From edge to edge, though it stands in a line of posts. */
  guide: { marginBottom: down.edge, marginHorizontal: -across.edge },
  button: {
    position: 'absolute',
    zIndex: 1,
    // The card of a running session keeps clear of it.
    bottom: down.edge,
    width: width(BUTTON),
    height: width(BUTTON),
    borderRadius: width(BUTTON) / 2,
    alignItems: 'center',
    justifyContent: 'center',
    ...lift.menu,
  },
});
