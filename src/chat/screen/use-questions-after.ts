import { useEffect, useEffectEvent, useState } from 'react';
import { questionAfter } from '@/appointments';
import { useAfter } from '@/foundation/here';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type CurrentAppointment, useAppSelector } from '@/foundation/store';
import { useWindowTurn } from '@/shared/window-queue/window-queue';

type Question = NonNullable<Awaited<ReturnType<typeof questionAfter>>>;

interface Openers {
  followUp: () => void;
  /** Also while the notice still waits for the messages to load. */
  isFollowUpOpen?: boolean;
  program: () => void;
  consultant: () => void;
}

/**
 * What the patient hears and is asked once the session is completed: first that it follows up on another one, then for
 * a judgement. Each is asked once while the chat is open, when nothing else is, and never during a call.
 */
export function useQuestionsAfter(
  appointment: CurrentAppointment,
  { isFollowUpOpen = false, ...openers }: Openers,
) {
  const { _id, status, isFollowUp, duration, rate, completed_at, progSubscription, surveyRate } = appointment;
  const { durationPercentage } = appointment;
  const navigation = useRootNavigation();
  const isCalling = useAppSelector((state) => state.callAppointment.appointment !== null);
  const [wasFollowUpShown, setWasFollowUpShown] = useState(false);
  const [due, setDue] = useState<Question | 'followUp'>();

  const findOut = useEffectEvent(async () =>
    status === 'completed' && isFollowUp && !wasFollowUpShown
      ? ('followUp' as const)
      : questionAfter(appointment),
  );
  const stars = rate?.rate;
  useEffect(() => {
    let isCurrent = true;
    void findOut().then((question) => {
      if (isCurrent) setDue(question);
    });
    return () => {
      isCurrent = false;
    };
  }, [
    _id,
    status,
    isFollowUp,
    wasFollowUpShown,
    duration,
    durationPercentage,
    stars,
    completed_at,
    progSubscription,
    surveyRate,
  ]);

  const hasTurn = useWindowTurn(due !== undefined && !isCalling && !isFollowUpOpen);
  useAfter(hasTurn ? 0 : undefined, () => {
    setDue(undefined);
    if (due === 'followUp') setWasFollowUpShown(true);
    if (due === 'survey') navigation.navigate('appointment-survey', { appointmentId: _id });
    else if (due) openers[due]();
  });
}
