import { useState } from 'react';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type AppointmentRecord } from '@/foundation/store';
import { leadsToCommunity } from './after-session';

/** Milliseconds. Nobody waits longer for an invitation. */
const PATIENCE = 3000;

const noAnswer = () => new Promise<boolean>((resolve) => setTimeout(() => resolve(false), PATIENCE));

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
    const isInvited = await Promise.race([leadsToCommunity(5, appointment.progSubscription), noAnswer()]);
    setIsLeaving(false);
    if (!navigation.isFocused()) return;
    if (!isInvited) return goBack();
    navigation.replace('share-with-community', { consultantId: appointment.consultant?._id });
  };
  return { isLeaving, goBack, leave: () => void leave() };
}
