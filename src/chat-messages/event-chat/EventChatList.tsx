import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEventChatContext } from '@/foundation/contexts';
import { down } from '@/foundation/look';
import { MessagesListEmpty } from '../empty/MessagesListEmpty';
import { MessagesListFooter } from '../empty/MessagesListFooter';
import { type MessageRow } from '../list/list-types';
import { MessageList } from '../list/MessageList';
import { Message } from '../row/Message';
import { JoinComponent } from './JoinComponent';

/** What the group has written, below the way into its meeting. */
export function EventChatList() {
  const chat = useEventChatContext();
  const latest = useRef(chat);
  useEffect(() => {
    latest.current = chat;
  });
  const toggleImagesModal = useCallback((key: string) => {
    const { showImagesModal, setShowImagesModal, getImages } = latest.current;
    if (!showImagesModal) void getImages(key);
    setShowImagesModal(!showImagesModal);
  }, []);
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

const styles = StyleSheet.create({ whole: { flex: 1 }, oldest: { paddingTop: down.edge } });
