import { useEffect, useEffectEvent } from 'react';
import { myEventKey, useMyAppointmentById } from '@/server/appointments';
import { readOwnEvent } from '@/server/events';
import { queryClient } from '@/server/query';
import { ProgramOrEventRateModal, type Rated } from '@/shared/stars/ProgramOrEventRateModal';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { EventSurveyModal } from './EventSurveyModal';

/** What the patient has said of an event that they have joined, by their own record of it. */
export function useOwnOpinion(eventId: string | undefined) {
  const { data, isLoading } = useMyAppointmentById(eventId);
  const own = readOwnEvent(data);
  return {
    isLoading,
    eventSubscriptionId: own._id || undefined,
    eventRate: own.rate || undefined,
    eventSurvey: own.survey,
  };
}

interface AfterEventProps {
  eventId: string;
  /** The event is over, and it is known what the patient has said of it. */
  isOver: boolean;
  opinion: Omit<ReturnType<typeof useOwnOpinion>, 'isLoading'>;
  animatedValue?: ReportHolder;
  onRated?: (rate: number) => void;
}

/** Once an event is over: first the rating, then the invitation to its questions, each once a visit. */
export function AfterEvent({ eventId, isOver, opinion, animatedValue, onRated }: AfterEventProps) {
  const { eventRate, eventSubscriptionId } = opinion;
  const hasAnsweredSurvey = Boolean(opinion.eventSurvey);
  const rating = useQueuedSheet<Rated>();
  const survey = useQueuedSheet();

  const ask = useEffectEvent(() => {
    // Another page of the event asks as well, while these wait for the patient to come back.
    if (eventRate !== undefined) rating.close();
    if (hasAnsweredSurvey) survey.close();
    if (eventRate === undefined) {
      if (eventSubscriptionId) rating.open({ eventId, eventSubscriptionId, hasAnsweredSurvey });
    } else if (!hasAnsweredSurvey) survey.open();
  });
  useEffect(() => {
    if (isOver) ask();
  }, [isOver, eventRate, hasAnsweredSurvey]);

  const keepRate = (rate: number) => {
    void queryClient.invalidateQueries({ queryKey: myEventKey(eventId) });
    onRated?.(rate);
  };
  return (
    <>
      <ProgramOrEventRateModal state={rating} animatedValue={animatedValue} onComplete={keepRate} />
      <EventSurveyModal state={survey} eventId={eventId} eventRate={eventRate} />
    </>
  );
}
