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
import { type TicketConversation, useTicketChatMessages } from './use-ticket-chat-messages';

interface TicketChatModalProps {
  /** The state from `useSheet`, opened with the id of the ticket. */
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

/** Everything that opens over the chat stands in its sheet: a phone opens further windows only from there. */
function TicketChat({ ticketId }: { ticketId: string }) {
  const chat = useTicketChatMessages({ ticketId });
  return (
    <ConversationProvider chat={chat}>
      <View {...hiddenFromRecordings} style={styles.whole}>
        <TicketChatMessagesList chat={chat} />
        <TicketChatInput />
        <PhotoFrame />
        <ConversationSheets />
      </View>
    </ConversationProvider>
  );
}

function TicketChatMessagesList({ chat }: { chat: TicketConversation }) {
  const { messages, toggleImagesModal, chatLoading, isOffline, hasFailed, reload } = chat;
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

  let empty = <TicketMessagesListEmpty />;
  if (chatLoading || isOffline) empty = <MessagesListEmpty />;
  else if (hasFailed) {
    const title = strings.ticketChatNotLoaded;
    empty = <LoadProblem isOffline={false} title={title} onRetry={() => void reload()} />;
  }
  return (
    <MessageList
      messages={messages}
      renderItem={renderItem}
      onEndReached={nothingOlder}
      footer={<View style={styles.oldest} />}
      empty={empty}
    />
  );
}

/** The whole conversation is loaded at once. */
const nothingOlder = () => {};

function TicketChatInput() {
  const { edge } = useCustomInsets();
  const below = edge + BOTTOM_VALUE;
  return (
    <>
      <ChatTextInput updateTyping={ignoreTyping} />
      {/* The ground behind the field continues to the edge of the screen. */}
      <VariantView variant="Gray03" style={[styles.below, { height: below, bottom: -below }]} />
    </>
  );
}

/** The staff don't see that somebody is typing. */
const ignoreTyping = () => {};

const styles = StyleSheet.create({
  whole: { flex: 1 },
  oldest: { height: down.edge },
  below: { position: 'absolute', left: 0, right: 0 },
});
