import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useMyEventLink } from '@/server/appointments';
import { pictureAddress } from '@/server/consultants';
import { readEventLinkAnew, useResetUnReadEventChatCount, useUnreadEventMessages } from '@/server/events';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { BadgePlace } from '@/ui-kit/icons/BadgePlace';
import { chatNowIcon } from '@/ui-kit/icons/contact';
import { CountBubble } from '@/ui-kit/icons/CountBubble';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type useOwnOpinion } from '../after';
import { useEventDetailsContext } from '../contexts';
import { hostsOf } from './EventSections';
import { FooterBar } from '../joining/FooterBar';
import { isGroup } from './use-book-event';
import { useMeetingLink } from './use-meeting-link';

interface EventLinkFooterProps {
  /** Goes to the chat, which asks for what is missing. */
  opinion: Omit<ReturnType<typeof useOwnOpinion>, 'isLoading'>;
}

/** For those who have joined: the way into the meeting, or to the chat of a group that meets in the app. */
export function EventLinkFooter({ opinion }: EventLinkFooterProps) {
  const { event } = useEventDetailsContext();
  return (
    <FooterBar>
      {isGroup(event) && event.isInsideApp ? <GroupChat opinion={opinion} /> : <MeetingLink />}
    </FooterBar>
  );
}

function MeetingLink() {
  const { id } = useEventDetailsContext().event;
  const { data, isFetching, isPaused } = useMyEventLink(id);
  const { open, isOpening } = useMeetingLink(data?.link, () => readEventLinkAnew(id));
  return (
    <ActionButton
      btnText={strings.linkOfMeeting}
      isLoading={isOpening || (isFetching && !isPaused && !data)}
      onPress={() => void open()}
      btnStyle={styles.wide}
    />
  );
}

function GroupChat({ opinion }: EventLinkFooterProps) {
  const { event } = useEventDetailsContext();
  const { id: eventId, status, consultants } = event;
  const { mutate: resetUnread } = useResetUnReadEventChatCount(eventId);
  const unread = useUnreadEventMessages(eventId);
  const rtl = useRtl();
  const news = `${strings.unreadMessages}: ${unread}`;
  const names = hostsOf(event).flatMap(({ name }) => name || []);
  const open = () => {
    resetUnread();
    navigate('event-chat', { eventId, initialStatus: status, ...opinion });
  };
  return (
    <>
      <Row style={styles.faces}>
        {consultants.map(({ _id, profile_image, profile_image_hash }, at) => (
          <ImageWithBlurhash
            key={_id || at}
            imageUri={pictureAddress(profile_image) || undefined}
            blurhash={profile_image_hash}
            resizeMode="cover"
            imageStyle={[
              consultants.length > 1 ? styles.oneOfSome : styles.only,
              { [rtl ? 'marginRight' : 'marginLeft']: at ? -OVERLAP : 0 },
            ]}
          />
        ))}
      </Row>
      <View style={styles.fill}>
        <AppText look="text" strong numberOfLines={1}>
          {names.join(rtl ? '، ' : ', ')}
        </AppText>
        <AppText look="note" variant="Black02">
          {strings.groupChat}
        </AppText>
      </View>
      <Touchable
        activeOpacity={0.7}
        aria-label={unread ? `${strings.chat}. ${news}` : strings.chat}
        onPress={open}
      >
        <VariantView variant="BlueBase" style={styles.chat}>
          <Row alignItems="center" style={styles.label}>
            <View>
              <AppIcon icon={chatNowIcon} />
              {unread ? (
                <BadgePlace name={news} above={6} past={8} edge="end" size={20}>
                  <CountBubble count={unread} many="99+" />
                </BadgePlace>
              ) : null}
            </View>
            <AppText look="body" strong variant="WhiteBase">
              {strings.chat}
            </AppText>
          </Row>
        </VariantView>
      </Touchable>
    </>
  );
}

const OVERLAP = width(10);
const face = (points: number) => ({
  width: width(points),
  height: width(points),
  borderRadius: width(points) / 2,
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  wide: { ...phoneWidth, flexShrink: 1 },
  faces: { flexShrink: 0 },
  only: face(48),
  oneOfSome: { ...face(30), borderWidth: 1, borderColor: 'white' },
  chat: {
    minWidth: width(134),
    minHeight: Math.max(44, width(48)),
    borderRadius: 8,
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
    justifyContent: 'center',
  },
  label: { justifyContent: 'center', gap: across.near },
});
