import { useCallback, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Message, MessageList, MessagesListEmpty } from '@/chat-messages';
import { type MessageRow } from '@/chat-messages/list';
import { ChatContext } from '@/foundation/contexts';
import { strings } from '@/foundation/strings';
import { type VelmorAppointmentNode } from '@/server/chat';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { isClosed } from '../conversation/newest-closed';
import { MessagesHeaderContainer } from './MessagesHeaderContainer';
import { MessagesListFooter } from './MessagesListFooter';
import { MessagesListHeader } from './MessagesListHeader';
import { useHeaderBar } from './use-header-bar';
import { VelmorEndTime } from './VelmorEndTime';

interface ChatMessagesListProps {
  /** Opens the pictures at the one of this message, or closes them. */
  toggleImagesModal: (key: string) => void;
  velmorAppointment: VelmorAppointmentNode | null;
}

/** What the patient and the consultant have written, with what belongs above and below it. */
export function ChatMessagesList({ toggleImagesModal, velmorAppointment }: ChatMessagesListProps) {
  const { messages, getPaginatedMessages, isError, paginatedLoading } = useContext(ChatContext);
  const { watcher, setEdge, ...bar } = useHeaderBar();

  const toggle = useRef(toggleImagesModal);
  useEffect(() => {
    toggle.current = toggleImagesModal;
  });
  const toggleImages = useCallback((key: string) => toggle.current(key), []);
  const renderItem = useCallback(
    ({ item, newer, isRecent }: MessageRow) => {
      const isVoice = item.type === 'voice';
      return (
        <>
          <Message
            item={item}
            nextItem={isVoice ? newer : null}
            isFirst5Items={isVoice ? isRecent : null}
            toggleImagesModal={item.type === 'image' ? toggleImages : null}
          />
          {isClosed(item) ? <Closed messageKey={item.key!} /> : null}
        </>
      );
    },
    [toggleImages],
  );

  return (
    <View style={styles.frame}>
      <VelmorEndTime velmorAppointment={velmorAppointment} />
      <View style={styles.messages}>
        <MessagesHeaderContainer {...bar} />
        <MessageList
          messages={messages}
          renderItem={renderItem}
          onEndReached={getPaginatedMessages}
          watcher={watcher}
          header={<MessagesListHeader />}
          footer={<MessagesListFooter setEdge={setEdge} velmorAppointment={velmorAppointment} />}
          empty={
            isError && !paginatedLoading ? (
              <LoadProblem
                isOffline={false}
                title={strings.errorWhileLoadingMessages}
                hint=""
                onRetry={getPaginatedMessages}
              />
            ) : (
              <MessagesListEmpty />
            )
          }
        />
      </View>
    </View>
  );
}

function Closed({ messageKey }: { messageKey: string }) {
  const { hasKey, tellOfClosed } = useContext(ChatContext);
  const tell = useEffectEvent(() => tellOfClosed(messageKey));
  useEffect(() => {
    if (hasKey) tell();
  }, [hasKey]);
  return null;
}

const styles = StyleSheet.create({
  frame: { flex: 1, minHeight: 0 },
  messages: { flex: 1, minHeight: 0, overflow: 'hidden' },
});
