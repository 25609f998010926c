import { height } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';

/**
 * Room at the end of a screen for the card of a running session, which lies that far above the lower edge: no answer
 * and no button may stay under it.
 */
export function useRoomForCard(above: number) {
  const card = useOngoingAppointmentHeight();
  return card ? card + height(above) : 0;
}
