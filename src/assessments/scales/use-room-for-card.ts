import { height } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';

/** Room at the end of a screen for the card of a running session: no answer and no button may stay under it. */
export const useRoomForCard = (points: number) =>
  useAppSelector((state) => state.snackBarStatus.haveOngoingAppointment) ? height(points) : 0;
