import { useEventChatContext } from '@/chat-messages/event-chat/event-chat-context';
import { useEffect, useEffectEvent, useRef } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { AfterEvent, useOwnOpinion } from '@/events-courses/after';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { ConversationSheets } from '../host/ConversationSheets';

interface EventChatModalsProps {
  translateYImageModal: SharedValue<number>;
  translateYMediaModal: SharedValue<number>;
  translateYRateModal: SharedValue<number>;
}

/** All sheets of a group chat. */
export function EventChatModals({ translateYRateModal, ...sheets }: EventChatModalsProps) {
  const { chatIsError, messages, showErrorModalMessage, setShowErrorModalMessage } = useEventChatContext();
  const navigation = useRootNavigation();
  const tellError = useEffectEvent(() => setShowErrorModalMessage(strings.errorWhileLoadingMessages));
  useEffect(() => {
    if (chatIsError) tellError();
  }, [chatIsError]);

  const told = useRef<string>(undefined);
  useEffect(() => {
    if (showErrorModalMessage) told.current = showErrorModalMessage;
  }, [showErrorModalMessage]);
  const leaveEmptyChat = () => {
    if (told.current === strings.errorWhileLoadingMessages && !messages.length) navigation.goBack();
  };
  return (
    <>
      <ConversationSheets {...sheets} onErrorClosed={leaveEmptyChat} />
      <AfterGroup translateY={translateYRateModal} />
    </>
  );
}

/**
 * The chat may have been opened from a place that knows nothing of the patient's opinion, as from the meeting; then
 * their own record of the event tells.
 */
function useOpinion(eventId: string) {
  const { eventRate, eventSurvey, eventSubscriptionId } = useRouteParams<'event-chat'>();
  const { isLoading, ...own } = useOwnOpinion(eventId);
  const opinion = {
    eventRate: eventRate ?? own.eventRate,
    eventSurvey: eventSurvey ?? own.eventSurvey,
    eventSubscriptionId: eventSubscriptionId ?? own.eventSubscriptionId,
  };
  return { opinion, isLoading };
}

function AfterGroup({ translateY }: { translateY: SharedValue<number> }) {
  const { eventId, status } = useEventChatContext();
  const { opinion, isLoading } = useOpinion(eventId);
  const navigation = useRootNavigation();
  return (
    <AfterEvent
      eventId={eventId}
      isOver={status === 'ENDED' && !isLoading}
      opinion={opinion}
      animatedValue={translateY}
      onRated={(eventRate) => navigation.setParams({ eventRate })}
    />
  );
}
