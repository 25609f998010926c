/*
 * Lists the notifications of the member whose id is in the community store, and opens the post
 * behind the one that is tapped. PagedList gets either the notification query or, without an id, a
 * result built from the member query, and chooses between rows, shimmer and the empty state from
 * that. A tap runs through open, which reports an unread notification as seen and then navigates.
 * The row itself only reads is_seen, so its dot and colours change when the query's data does.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useNow } from '@/foundation/clock';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { timeAgo } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import {
  type CommunityNotificationRecord,
  useCommunityNotification,
  useCommunityUser,
  useSeenCommunityNotification,
} from '@/server/community';
import { extendResult } from '@/server/query';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { noCommunityNotification } from '@/ui-kit/icons/community';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** What others have done about the patient's posts. */
export default function CommunityNotifications() {
  const navigation = useRootNavigation();
  // Not used for this list, only handed on to the post page with each tap.
  const { sort } = useRouteParams<'my-community-notification'>();
  const { communityUserId = '' } = useCommunitySelector();
  const notifications = useCommunityNotification({ communityUserId });
  // Stands in for the notifications while the store has no communityUserId. Its data stays
  // undefined until the member query has some, and is an empty list from then on. With an empty
  // list from the start, the patient would read that there is nothing new before anybody knows who
  // they are.
  const member = useCommunityUser();
  const { mutate: tellSeen } = useSeenCommunityNotification();
  // The record's own _id names the notification, while subject is the id of the post that it is
  // about. Mixing them up would open the wrong page or mark the wrong record.
  const open = ({ _id: notificationId, is_seen, subject }: CommunityNotificationRecord) => {
    // A notification that was seen before causes no further request. Navigation doesn't wait for
    // the answer, so a slow connection doesn't hold up the post.
    if (!is_seen) tellSeen({ communityUserId, notificationId });
    navigation.navigate('post-details-screen', { postId: subject, sort });
  };
  return (
    <AppScreenContainer>
      <AppHeader title={strings.notification} />
      <PagedList
        // A patient who isn't a member, or isn't known as one yet, has none.
        pages={communityUserId ? notifications : extendResult(member, { data: member.data && [] })}
        renderItem={({ item }) => <NotificationCard data={item} onPress={() => open(item)} />}
        placeholder={<NotificationCardShimmer shimmerCount={15} />}
        empty={<EmptyCommunityNotifications />}
        hideIndicator
      />
    </AppScreenContainer>
  );
}

interface NotificationCardProps {
  data: CommunityNotificationRecord;
  onPress: () => void;
}

/**
 * The column for the dot keeps its width when the dot is gone, so the emoji and the text stay in
 * place while it fades out.
 */
function NotificationCard({ data, onPress }: NotificationCardProps) {
  // The age of the notification is counted up to this moment, and is worked out again on each
  // render.
  const now = useNow();
  const { BlueBase, Gray02 } = useColors();
  // Seen rows are written in the weaker colour, both the text and the age. The dot tells the same
  // to screen readers through its label.
  const ink = data.is_seen ? 'Black02' : 'BlackBase';
  return (
    <Touchable activeOpacity={1} onPress={onPress}>
      <Row alignItems="center" borderVariant="Gray03" style={styles.card}>
        <View style={styles.mark}>
          {data.is_seen ? null : (
            <Animated.View
              role="img"
              aria-label={strings.unread}
              exiting={FadeOut.duration(300)}
              style={[styles.dot, { backgroundColor: BlueBase }]}
            />
          )}
        </View>
        <View style={[styles.face, { backgroundColor: Gray02 }]}>
          <AppText size={24}>{data.communityUser.icon}</AppText>
        </View>
        <AppText {...hiddenFromRecordings} look="note" variant={ink} numberOfLines={2} style={styles.text}>
          {localText(data.contentV2)}
        </AppText>
        <AppText look="tiny" variant={ink}>
          {timeAgo(data.created_at, now)}
        </AppText>
      </Row>
    </Touchable>
  );
}

/**
 * Returns a bare array, so each row needs a key. The index will do, as the rows are alike and
 * never change places. It shares the card and face styles with the real row, which keeps padding
 * and gaps equal when the data arrives.
 */
const NotificationCardShimmer = ({ shimmerCount = 1 }: { shimmerCount?: number }) =>
  Array.from({ length: shimmerCount }, (_, at) => (
    <Row key={at} alignItems="center" borderVariant="Gray03" style={styles.card}>
      <View style={styles.face}>
        <AppShimmerPlaceholder width={width(24)} height={width(24)} style={{ borderRadius: corner.round }} />
      </View>
      <View style={styles.lines}>
        <AppShimmerPlaceholder width="100%" height={height(18)} style={styles.line} />
        <AppShimmerPlaceholder width={width(130)} height={height(18)} style={styles.line} />
      </View>
      <AppShimmerPlaceholder width={width(80)} height={height(15)} style={styles.line} />
    </Row>
  ));

const EmptyCommunityNotifications = () => (
  <View style={styles.empty}>
    <AppIcon icon={noCommunityNotification} size={104} />
    <AppText accessibilityRole="header" look="headline" textAlign="center" style={styles.emptyTitle}>
      {strings.no_notification}
    </AppText>
    <AppText look="text" variant="Black02" textAlign="center">
      {strings.no_notification_details}
    </AppText>
  </View>
);

/**
 * The empty state fills the room that the list gives it, and minHeight keeps it from collapsing
 * where there is little.
 */
const styles = StyleSheet.create({
  card: { gap: across.close, padding: across.edge, borderBottomWidth: StyleSheet.hairlineWidth },
  mark: { width: width(16), alignItems: 'center' },
  dot: { width: width(10), height: width(10), borderRadius: corner.round },
  face: {
    width: width(40),
    height: width(40),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flex: 1 },
  lines: { flex: 1, gap: down.tight },
  line: { borderRadius: width(4) },
  empty: {
    flex: 1,
    minHeight: height(440),
    justifyContent: 'center',
    alignItems: 'center',
    marginHorizontal: width(40),
  },
  emptyTitle: { marginTop: height(19), marginBottom: height(8) },
});
