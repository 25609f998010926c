/*
 * Shows the patient's emoji and name from the community store, with a way to edit them, above
 * links to topics, own posts and notifications. The page holds the connection check: the header
 * asks it before editing, and the modal that it controls is drawn beside the list. The sort from
 * the route goes along with each link in the list. The unread count takes its own path, from its
 * query through the notifications row to the badge and to the spoken label.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useCommunityNotificationCount } from '@/server/community';
import { pageWidth } from '@/shared/page-width';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { gotoArrowItemIcon } from '@/ui-kit/icons/arrows';
import { interestedItemIcon, notificationItemIcon } from '@/ui-kit/icons/community';
import { myPostItemIcon } from '@/ui-kit/icons/files';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useConnectionCheck } from '../use-connection-check';
import { UnreadBadge } from './NotificationBadge';
import { PlusBadge } from './PlusBadge';

/** Who the patient is in the community, and what is theirs there. */
export default function MyCommunityProfile() {
  // Both halves must come from the same call: the function goes to the header, and noInternet
  // holds the props of the modal below.
  const { displayNoInternetModal, noInternet } = useConnectionCheck();
  return (
    <AppScreenContainer>
      <AppHeader title={strings.myProfile} hideBorder />
      <MyComponentHeader displayNoInternetModal={displayNoInternetModal} />
      <MyProfileList />
      <NoInternetModal {...noInternet} />
    </AppScreenContainer>
  );
}

function MyComponentHeader({ displayNoInternetModal }: { displayNoInternetModal: () => boolean }) {
  const navigation = useRootNavigation();
  const colors = useColors();
  const { selectedEmoji, yourCommunityName } = useCommunitySelector();
  // When displayNoInternetModal returns true, the patient stays on this page. Otherwise editing
  // starts with the emoji, the first page of the same set-up that new members go through.
  const edit = () => {
    if (!displayNoInternetModal()) navigation.navigate('select-avatar');
  };
  return (
    <Row alignItems="center" borderVariant="Gray03" style={styles.header}>
      <View style={[styles.face, { backgroundColor: colors['Support-1/02'] }]}>
        <AppText {...hiddenFromRecordings} look="body">
          {selectedEmoji}
        </AppText>
      </View>
      <Row alignItems="center" style={styles.name}>
        <AppText {...hiddenFromRecordings} look="subject" numberOfLines={2} style={styles.shrinking}>
          {yourCommunityName}
        </AppText>
        <PlusBadge size={20} />
      </Row>
      <Touchable hitSlop={down.near} onPress={edit}>
        <AppText look="note" strong variant="BlueBase">
          {strings.editProfile}
        </AppText>
      </Touchable>
    </Row>
  );
}

function MyProfileList() {
  const navigation = useRootNavigation();
  const { sort } = useRouteParams<'my-community-profile-screen'>();
  // Read here once and passed down as a number. That is why the row uses UnreadBadge, which takes
  // a count, and not NotificationBadge, which would ask for it again.
  const unread = useCommunityNotificationCount();
  return (
    <ScrollView contentContainerStyle={pageWidth}>
      <MyProfileItem
        icon={interestedItemIcon}
        title={strings.interests}
        onPress={() => navigation.navigate('topics', { sort })}
      />
      <MyProfileItem
        icon={myPostItemIcon}
        title={strings.my_posts}
        onPress={() => navigation.navigate('my-community-posts', { sort })}
      />
      <MyProfileItem
        icon={notificationItemIcon}
        title={strings.notification}
        onPress={() => navigation.navigate('my-community-notification', { sort })}
        notification={unread}
        noBorder
      />
    </ScrollView>
  );
}

interface MyProfileItemProps {
  icon: string;
  title: string;
  onPress: () => void;
  /** How much is new there. */
  notification?: number;
  /**
   * For the last row, which has no row below to be parted from.
   */
  noBorder?: boolean;
}

/**
 * With a count of 3 the label reads as the title, a comma, the words for new notifications and ":
 * 3". With 0, or for rows that pass no count, it is the title alone and UnreadBadge draws nothing.
 */
function MyProfileItem({ icon, title, onPress, notification = 0, noBorder }: MyProfileItemProps) {
  // The arrow is drawn as it is in right-to-left languages and turned by 180 degrees in the
  // others, so in both it points the way that reading goes.
  const rtl = useRtl();
  const { Gray02 } = useColors();
  return (
    <Touchable
      aria-label={notification ? `${title}, ${strings.newNotifications}: ${notification}` : title}
      onPress={onPress}
      style={styles.item}
    >
      <Row
        alignItems="center"
        borderVariant="Gray03"
        style={[styles.itemRow, noBorder ? null : styles.border]}
      >
        <View style={[styles.icon, { backgroundColor: Gray02 }]}>
          <AppIcon icon={icon} size={20} />
          <UnreadBadge count={notification} />
        </View>
        <AppText look="body" style={styles.title}>
          {title}
        </AppText>
        <View style={rtl ? undefined : styles.turned}>
          <AppIcon icon={gotoArrowItemIcon} size={20} />
        </View>
      </Row>
    </Touchable>
  );
}

/**
 * Shared by the emoji's circle and the icons' circles. Without "as const" the type of 'center'
 * would widen to string, which the style types don't accept.
 */
const round = { borderRadius: corner.round, alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The name's row takes the width that the emoji and the edit link leave. Text doesn't shrink by
 * default in React Native, so flexShrink lets a long name wrap to its two lines instead of pushing
 * the badge beside it out of the row.
 */
const styles = StyleSheet.create({
  header: {
    ...pageWidth,
    gap: across.edge,
    paddingHorizontal: across.edge,
    paddingBottom: down.edge,
    borderBottomWidth: 1,
  },
  face: { ...round, width: width(40), height: width(40) },
  name: { flex: 1, gap: across.close },
  shrinking: { flexShrink: 1 },
  item: { paddingHorizontal: across.edge },
  itemRow: { minHeight: tall.row, gap: across.near },
  border: { borderBottomWidth: 1 },
  icon: { ...round, width: width(30), height: width(30) },
  title: { flex: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
});
