import { useState } from 'react';
import { pause } from '@/foundation/here';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { serverNow } from '@/foundation/server-time';
import { type AppointmentRecord } from '@/foundation/store';
import { awaitsRating, mayBeSurveyed, wasHeld } from '@/server/appointments';
import { getProgramProgress } from '@/server/programs';

/** What a patient is asked after a session: about the program once it is through, else the consultant, then the survey. */
export async function questionAfter(
  appointment: AppointmentRecord,
): Promise<'program' | 'consultant' | 'survey' | undefined> {
  const now = serverNow();
  if (!awaitsRating(appointment, now)) return mayBeSurveyed(appointment, now) ? 'survey' : undefined;
  const { progSubscription } = appointment;
  if (progSubscription) {
    const progress = await getProgramProgress(progSubscription).catch(() => undefined);
    if (!progress) return undefined;
    if (progress.isFinished && !progress.isRated) return 'program';
  }
  return wasHeld(appointment) ? 'consultant' : undefined;
}

/** Five stars lead to an invitation to tell the community about it; in a program, once that is through. */
export async function leadsToCommunity(rate: number | undefined, progSubscription?: string | null) {
  if (rate !== 5) return false;
  if (!progSubscription) return true;
  return getProgramProgress(progSubscription).then(
    ({ isFinished }) => isFinished,
    () => false,
  );
}

/** Milliseconds. The patient doesn't wait longer for an invitation. */
const PATIENCE = 3000;

/** Leaves a screen that follows the rating: on to the community after five stars, otherwise back. */
export function useWayOut(appointment: AppointmentRecord | null) {
  const navigation = useRootNavigation();
  const [isLeaving, setIsLeaving] = useState(false);
  const goBack = () =>
    navigation.canGoBack() ? navigation.goBack() : navigation.replace('home-bottom-tabs');

  const leave = async () => {
    // A second press says that the patient only wants to go.
    if (isLeaving || appointment?.rate?.rate !== 5) return goBack();
    setIsLeaving(true);
    const isInvited = await Promise.race([
      leadsToCommunity(5, appointment.progSubscription),
      pause(PATIENCE),
    ]);
    setIsLeaving(false);
    if (!navigation.isFocused()) return;
    if (!isInvited) return goBack();
    navigation.replace('share-with-community', {
      consultantId: appointment.consultant?._id,
      familyMember: appointment.familyMember ?? '',
    });
  };
  return { isLeaving, goBack, leave: () => void leave() };
}
