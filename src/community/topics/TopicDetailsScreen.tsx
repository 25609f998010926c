import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { clamp, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { IsIos } from '@/foundation/constants';
import { across, corner } from '@/foundation/look';
import { useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { height, useCustomInsets, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatCompactNumber } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { type CommunityPost, type CommunityTopic, refreshFeed, useTopics } from '@/server/community';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { MoreAction } from '../actions/MoreAction';
import { TopicPostsList } from '../feed/PostLists';
import { useConnectionCheck } from '../use-connection-check';
import { TopicFollowHOC } from './TopicFollowHOC';

/** One topic and what is written about it. */
export default function TopicDetailsScreen() {
  const { item, sort } = useRouteParams<'TopicDetailsScreen'>();
  const { BlackBase, BlueBase } = useColors();
  const { top, ongoingCallHeaderHeight } = useCustomInsets();
  const menu = useSheet<CommunityPost>();
  const { displayNoInternetModal, noInternet } = useConnectionCheck();
  usePageTitle(localText(item.name));
  useWhenInFront(() => () => {
    menu.onClose();
    refreshFeed();
  });
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  const Layout = IsIos ? TopicDetailsContainer : TopicDetailsContainerAndroid;
  return (
    <View style={[styles.whole, { backgroundColor: BlackBase }]}>
      <AppStatusBar barStyle="light-content" />
      <View style={[styles.page, room, { backgroundColor: BlueBase }]}>
        <Layout header={<TopicDetailsHeader item={item} displayNoInternetModal={displayNoInternetModal} />}>
          <TopicPostsList topicId={item._id} sort={sort} onMoreActionPress={menu.open} />
        </Layout>
      </View>
      <MoreAction state={menu} />
      <NoInternetModal {...noInternet} />
    </View>
  );
}

interface LayoutProps {
  header: ReactNode;
  /** The posts. */
  children: ReactNode;
}

const useHeaderHeight = () => height(142) - useCustomInsets(true).top;

const WhiteBack = () => (
  <Row style={styles.back}>
    <BackComponent colorFont="#FFFFFF" />
  </Row>
);

/** On iPhones the posts lie on a panel. Pulled up by its handle, it covers the header. */
function TopicDetailsContainer({ header, children }: LayoutProps) {
  const { unifiedScreenHeight } = useIsBigScreen();
  const { top } = useCustomInsets();
  const box = useHeaderHeight();
  const lowest = unifiedScreenHeight - top - 30 - box;
  /** From 0, where the header is in sight, to 1. */
  const raised = useSharedValue(0);
  const before = useSharedValue(0);
  const drag = Gesture.Pan()
    .activeOffsetY([-2, 2])
    .onStart(() => before.set(raised.get()))
    .onUpdate(({ translationY }) => raised.set(clamp(before.get() - translationY / box, 0, 1)))
    .onEnd(({ velocityY }) => {
      // It comes to rest where it would have gone in a moment.
      const aim = raised.get() - (velocityY * 0.1) / box;
      raised.set(withTiming(aim > 0.5 ? 1 : 0, { duration: 250 }));
    });
  const fading = useAnimatedStyle(() => ({ opacity: 1 - raised.get() }));
  const rising = useAnimatedStyle(() => ({ height: lowest + raised.get() * box }));
  return (
    <>
      <WhiteBack />
      <Animated.View style={[styles.header, { height: box }, fading]}>{header}</Animated.View>
      <Animated.View style={[styles.panel, rising]}>
        <GestureDetector gesture={drag}>
          <View style={styles.handle} />
        </GestureDetector>
        <View style={styles.posts}>{children}</View>
      </Animated.View>
    </>
  );
}

/** Everywhere else the header stays, and the posts scroll below it. */
function TopicDetailsContainerAndroid({ header, children }: LayoutProps) {
  return (
    <>
      <View style={{ height: height(15) }} />
      <WhiteBack />
      <View style={[styles.header, { height: useHeaderHeight() }]}>{header}</View>
      <View style={styles.handle} />
      <View style={styles.posts}>{children}</View>
    </>
  );
}

interface TopicDetailsHeaderProps {
  item: CommunityTopic;
  displayNoInternetModal: () => boolean;
}

function TopicDetailsHeader({ item, displayNoInternetModal }: TopicDetailsHeaderProps) {
  const { data: topics } = useTopics();
  const now = topics?.find(({ _id }) => _id === item._id);
  const count = now?.followersCount || item.followersCount;
  return (
    <Row alignItems="center" justifyContent="space-between" style={styles.gap}>
      <Row alignItems="center" style={styles.topic}>
        <View style={styles.icon}>
          <AppText aria-hidden look="body">
            {item.icon}
          </AppText>
        </View>
        <View style={styles.texts}>
          <AppText
            accessibilityRole="header"
            aria-level={1}
            look="title"
            weight="700"
            variant="WhiteBase"
            numberOfLines={1}
          >
            {localText(item.name)}
          </AppText>
          <AppText look="note" strong variant="WhiteBase">
            {`${formatCompactNumber(count)} ${strings.followers(count)}`}
          </AppText>
        </View>
      </Row>
      <TopicFollowHOC topicId={item._id} displayNoInternetModal={displayNoInternetModal} />
    </Row>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  page: { flex: 1, overflow: 'hidden' },
  back: { paddingHorizontal: across.edge },
  header: { justifyContent: 'center', paddingHorizontal: across.edge },
  gap: { gap: across.near },
  topic: { flexShrink: 1, gap: across.edge },
  icon: {
    width: width(48),
    height: width(48),
    borderRadius: corner.round,
    backgroundColor: '#FFFFFF',
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flexShrink: 1 },
  panel: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  handle: {
    height: 24,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: '#FFFFFF',
  },
  posts: { flex: 1, backgroundColor: '#FFFFFF' },
});
