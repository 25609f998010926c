import { useEventChatContext } from '@/chat-messages/event-chat/event-chat-context';
import { useEffect, useEffectEvent, useRef } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { EventSurveyModal } from '@/events-courses/after';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { ProgramOrEventRateModal, type Rated } from '@/programs/rating';
import { asNumber, asRecord, asText } from '@/server/app-types';
import { myEventKey, useMyAppointmentById } from '@/server/appointments';
import { queryClient } from '@/server/query';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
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
      <AfterEvent translateY={translateYRateModal} />
    </>
  );
}

/**
 * What the patient has said about the event. The chat may have been opened from a place that knows nothing of it, as
 * from the meeting; then the patient's own record of the event tells.
 */
function useOpinion() {
  const { eventId } = useEventChatContext();
  const { eventRate, eventSurvey, eventSubscriptionId } = useRouteParams<'event-chat'>();
  const { data, isLoading } = useMyAppointmentById(eventId);
  const own = asRecord(asRecord(data).eventSubscription);
  return {
    isLoading,
    rate: eventRate ?? (asNumber(own.rate) || undefined),
    hasAnsweredSurvey: Boolean(eventSurvey ?? own.survey),
    subscriptionId: eventSubscriptionId ?? asText(own._id),
  };
}

/** Once the event is over: first the rating, then the invitation to its questions, each once a visit. */
function AfterEvent({ translateY }: { translateY: SharedValue<number> }) {
  const { eventId, status } = useEventChatContext();
  const { rate, hasAnsweredSurvey, subscriptionId, isLoading } = useOpinion();
  const navigation = useRootNavigation();
  const rating = useQueuedSheet<Rated>();
  const survey = useQueuedSheet();

  const ask = useEffectEvent(() => {
    if (rate === undefined) {
      if (subscriptionId) rating.open({ eventId, eventSubscriptionId: subscriptionId, hasAnsweredSurvey });
    } else if (!hasAnsweredSurvey) survey.open();
  });
  const isOver = status === 'ENDED' && !isLoading;
  useEffect(() => {
    if (isOver) ask();
  }, [isOver, rate, hasAnsweredSurvey]);

  const keepRate = (eventRate: number) => {
    void queryClient.invalidateQueries({ queryKey: myEventKey(eventId) });
    navigation.setParams({ eventRate });
  };
  return (
    <>
      <ProgramOrEventRateModal state={rating} animatedValue={translateY} onComplete={keepRate} />
      <EventSurveyModal state={survey} eventId={eventId} eventRate={rate} />
    </>
  );
}
