import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { type MessageRow } from '../list/message-rows';
import { useEventChatContext, EventChatContext } from './event-chat-context';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { envConfig } from '@/foundation/env-config';
import { useUserId } from '@/foundation/here';
import { across, down, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRouteParams, useRootNavigation } from '@/foundation/navigation/hooks';
import { useCustomInsets, height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { onValue } from '@/platform/realtime';
import { localText } from '@/server/app-types';
import { useResetUnReadEventChatCount, useEventDetailsHook } from '@/server/events';
import { useFirebaseListener } from '@/server/realtime';
import { ConversationProvider } from '@/shared/conversation/conversation';
import { useNoticesRead } from '@/shared/conversation/use-notices-read';
import { PhotoFrame } from '@/shared/photo-frame/PhotoFrame';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Menu as PopupMenu, MenuItem } from '@/ui-kit/menu/Menu';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { MessagesListEmpty } from '../empty/MessagesListEmpty';
import { helpIcon, mediaIcon, threeDotsIcon } from '../icons';
import { MessageList } from '../list/MessageList';
import { Message } from '../row/Message';
import { VoicePlayerProvider } from '../voice/VoicePlayerProvider';
import { EventChatInput } from './EventChatInput';
import { EventChatModals } from './EventChatModals';
import { groupChatMark, shieldIcon } from './icons';
import { JoinComponent } from './JoinComponent';
import { useEventChatMessages } from './use-event-chat-messages';

/** The group chat of an event or a support group. Everything in it reads `EventChatContext`, which is filled here. */
export default function EventChat() {
  const { eventId = '' } = useRouteParams<'event-chat'>();
  // The open screen can be told to show another group. Nothing of the first one may stay.
  return <EventChatHOC key={eventId} eventId={eventId} />;
}

export function EventChatHOC({ eventId }: { eventId: string }) {
  const isFired = useIsFired(eventId);
  const chat = useEventChatMessages({ isFired });
  const eventQuery = useEventDetailsHook(eventId);
  useNoticesRead(useIsFocused(), eventId);

  // The server takes nothing from a patient who was removed.
  const sendAgain = isFired ? undefined : chat.sendAgain;
  const value = { ...chat, sendAgain, eventQuery, isFired };
  return (
    <EventChatContext value={value}>
      <ConversationProvider chat={value}>
        <VoicePlayerProvider>
          <EventChatComponent />
        </VoicePlayerProvider>
      </ConversationProvider>
    </EventChatContext>
  );
}

/**
 * Whether a host has removed the patient. That stays true until the chat is opened again. The meeting ends by
 * itself.
 */
function useIsFired(eventId: string) {
  const patientId = useUserId();
  const isFocused = useIsFocused();
  const [isFired, setIsFired] = useState(false);
  useFirebaseListener(() => {
    if (!isFocused || !eventId || !patientId) return undefined;
    return onValue(`${envConfig.EVENT_FIRED_PATIENTS_KEY}/${eventId}/${patientId}`, (value) => {
      if (value) setIsFired(true);
    });
  }, [isFocused, eventId, patientId]);
  return isFired;
}

/** Header, messages, input, and the sheets over them. */
function EventChatComponent() {
  const { eventId, showMediaModal, showImagesModal, messages, chatLoading } = useEventChatContext();
  const isFocused = useIsFocused();
  const { bottom } = useCustomInsets();
  const offsets = {
    translateYImageModal: useSharedValue(0),
    translateYMediaModal: useSharedValue(0),
    translateYRateModal: useSharedValue(0),
  };

  // Without an answer the next visit clears the count.
  const { mutate } = useResetUnReadEventChatCount(eventId);
  const reset = useEffectEvent(() => mutate());
  const newest = messages.find(({ isMine }) => !isMine)?.key;
  useEffect(() => {
    if (isFocused && !chatLoading) reset();
  }, [isFocused, chatLoading, newest]);

  return (
    <View {...hiddenFromRecordings} style={styles.whole}>
      <AppStatusBar barStyle={showImagesModal || showMediaModal ? 'light-content' : 'dark-content'} />
      <RecedingPage behind={Object.values(offsets)}>
        <AboveKeyboard>
          <EventChatHeader />
          <EventChatList />
          <EventChatInput />
        </AboveKeyboard>
        <VariantView variant="Gray03" style={{ height: bottom }} />
      </RecedingPage>
      <PhotoFrame />
      <EventChatModals {...offsets} />
    </View>
  );
}

function EventChatHeader() {
  const { eventQuery } = useEventChatContext();
  const { top } = useCustomInsets();
  const goBack = useWayBack();
  usePageTitle(strings.groupChat);
  return (
    <Row alignItems="center" borderVariant="Gray03" style={[styles.header, { paddingTop: top + down.edge }]}>
      <BackComponent onPress={goBack} />
      <AppIcon icon={groupChatMark} size={32} />
      <View style={styles.titles}>
        <AppText accessibilityRole="header" aria-level={1} look="text" strong numberOfLines={1}>
          {strings.groupChat}
        </AppText>
        <AppText size={11} variant="GrayBase" numberOfLines={1}>
          {localText(eventQuery.data?.event.titleV2)}
        </AppText>
      </View>
      <AppIcon icon={shieldIcon} size={24} />
      <Menu />
    </Row>
  );
}

/** From a chat that was opened in the meeting, back to where the patient was before it. The meeting goes on. */
function useWayBack() {
  const navigation = useRootNavigation();
  return () => {
    const { routes, index } = navigation.getState();
    const meeting = routes.findLastIndex(({ name }, place) => place < index && name === 'event-meeting');
    if (meeting > 0) navigation.pop(index - meeting + 1);
    else navigation.goBack();
  };
}

function Menu() {
  const { setShowMediaModal } = useEventChatContext();
  return (
    <PopupMenu
      label={strings.chatMenu}
      button={<AppIcon icon={threeDotsIcon} size={24} />}
      style={styles.menu}
    >
      <MenuItem
        label={strings.help}
        icon={<AppIcon icon={helpIcon} size={16} />}
        onPress={() => navigate('HelpCenter')}
      />
      <MenuItem
        label={strings.media}
        icon={<AppIcon icon={mediaIcon} size={16} />}
        onPress={() => setShowMediaModal(true)}
      />
    </PopupMenu>
  );
}

/** What the group has written, below the way into its meeting. */
function EventChatList() {
  const chat = useEventChatContext();
  const { toggleImagesModal } = chat;
  const renderItem = useCallback(
    ({ item, newer, older, isRecent }: MessageRow) => (
      <Message
        item={item}
        nextItem={newer}
        samePrevSender={older?.from === item.from}
        isFirst5Items={item.type === 'voice' ? isRecent : undefined}
        toggleImagesModal={item.type === 'image' ? toggleImagesModal : undefined}
      />
    ),
    [toggleImagesModal],
  );

  return (
    <View style={styles.whole}>
      <JoinComponent />
      <MessageList
        messages={chat.messages}
        renderItem={renderItem}
        onEndReached={chat.getPaginatedMessages}
        footer={
          <View style={styles.oldest}>
            <MessagesListFooter />
          </View>
        }
        empty={chat.chatIsError ? undefined : <MessagesListEmpty />}
      />
    </View>
  );
}

const SPINNER = 37;

/** Above the oldest message of a group. It keeps its room until nothing older is left, so that nothing moves. */
function MessagesListFooter() {
  const { paginatedLoading, isLastMessages } = useEventChatContext();
  if (!paginatedLoading && isLastMessages) return null;
  return <View style={styles.room}>{paginatedLoading ? <AppSpinner size={SPINNER} /> : null}</View>;
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  header: {
    gap: across.near,
    paddingHorizontal: across.edge,
    paddingBottom: down.edge,
    borderBottomWidth: 1,
  },
  titles: { flex: 1 },
  menu: { minWidth: TOUCH / 2, alignItems: 'flex-end' },
  oldest: { paddingTop: down.edge },
  room: { height: height(SPINNER), marginVertical: height(8) },
});
