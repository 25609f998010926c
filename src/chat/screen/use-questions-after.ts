import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { questionAfter } from '@/appointments';
import { useAfter } from '@/foundation/here';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type CurrentAppointment, useAppSelector } from '@/foundation/store';
import { useWindowTurn } from '@/shared/window-queue/window-queue';

type Question = NonNullable<Awaited<ReturnType<typeof questionAfter>>>;

interface Openers {
  followUp: () => void;
  program: () => void;
  consultant: () => void;
}

/**
 * What the patient hears and is asked once the session is completed: first that it follows up on another one, then for
 * a judgement. Each is asked once while the chat is open, when nothing else is, and never during a call.
 */
export function useQuestionsAfter(appointment: CurrentAppointment, openers: Openers) {
  const { _id, status, isFollowUp, duration, rate, completed_at, progSubscription, surveyRate } = appointment;
  const { durationPercentage } = appointment;
  const navigation = useRootNavigation();
  const isCalling = useAppSelector((state) => state.callAppointment.appointment !== null);
  const wasFollowUpShown = useRef(false);
  const [due, setDue] = useState<Question | 'followUp'>();

  const findOut = useEffectEvent(async () =>
    status === 'completed' && isFollowUp && !wasFollowUpShown.current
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
    duration,
    durationPercentage,
    stars,
    completed_at,
    progSubscription,
    surveyRate,
  ]);

  const hasTurn = useWindowTurn(due !== undefined && !isCalling);
  useAfter(hasTurn ? 0 : undefined, () => {
    setDue(undefined);
    if (due === 'followUp') wasFollowUpShown.current = true;
    if (due === 'survey') navigation.navigate('appointment-survey', { appointmentId: _id });
    else if (due) openers[due]();
  });
}
