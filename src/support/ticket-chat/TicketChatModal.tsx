import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ChatTextInput,
  ConversationSheets,
  Message,
  MessageList,
  type MessageRow,
  MessagesListEmpty,
  TicketMessagesListEmpty,
} from '@/chat-messages';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { down } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ConversationProvider } from '@/shared/conversation/conversation';
import { PhotoFrame } from '@/shared/photo-frame/PhotoFrame';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { BOTTOM_VALUE } from '@/ui-kit/sheets/sheet-motion';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useTicketChatMessages } from './use-ticket-chat-messages';

interface TicketChatModalProps {
  /** Of `useSheet`, opened with the id of the ticket. */
  state: SheetState<string>;
  animatedValue?: ReportHolder;
}

/** The chat with the staff about one ticket. */
export function TicketChatModal({ state, animatedValue }: TicketChatModalProps) {
  return (
    <Sheet isTall state={state} title={strings.ticketChat} animatedValue={animatedValue}>
      {(ticketId) => <TicketChat key={ticketId} ticketId={ticketId} />}
    </Sheet>
  );
}

/** All that opens over the chat stands in its sheet: a phone opens a second window only from within the first. */
function TicketChat({ ticketId }: { ticketId: string }) {
  const { bottom } = useCustomInsets();
  const chat = useTicketChatMessages({ ticketId });
  const { chatLoading, isOffline } = chat;
  const { toggleImagesModal } = chat;
  const renderItem = useCallback(
    ({ item }: MessageRow) => (
      <Message
        item={item}
        samePrevSender={item.samePreviousSender === true}
        toggleImagesModal={toggleImagesModal}
      />
    ),
    [toggleImagesModal],
  );
  const below = bottom + BOTTOM_VALUE;

  let empty = <TicketMessagesListEmpty />;
  if (chatLoading || isOffline) empty = <MessagesListEmpty />;
  else if (chat.hasFailed) {
    empty = (
      <LoadProblem
        isOffline={false}
        title={strings.errorWhileLoadingMessages}
        hint=""
        onRetry={() => void chat.reload()}
      />
    );
  }
  return (
    <ConversationProvider chat={chat}>
      <View {...hiddenFromRecordings} style={styles.whole}>
        <MessageList
          messages={chat.messages}
          renderItem={renderItem}
          onEndReached={nothingOlder}
          footer={<View style={styles.oldest} />}
          empty={empty}
        />
        <ChatTextInput updateTyping={ignoreTyping} />
        {/* The bar with the field goes on to the edge of the screen. */}
        <VariantView variant="Gray03" style={[styles.below, { height: below, bottom: -below }]} />
        <PhotoFrame />
        <ConversationSheets />
      </View>
    </ConversationProvider>
  );
}

/** The whole conversation comes at once. */
const nothingOlder = () => {};
/** The staff don't see that somebody is typing. */
const ignoreTyping = () => {};

const styles = StyleSheet.create({
  whole: { flex: 1 },
  oldest: { height: down.edge },
  below: { position: 'absolute', left: 0, right: 0 },
});
