import { useRoute } from '@react-navigation/native';
import { height } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';

/** Here the card of a running session lies higher above the lower edge than on the other screens. */
const raised = ['myGAD', 'myPHQ', 'myTestResualt'];

/** Room at the end of a screen for that card: no answer and no button may stay under it. */
export function useRoomForCard() {
  const card = useOngoingAppointmentHeight();
  const { name } = useRoute();
  return card ? card + height(raised.includes(name) ? 88 : 8) : 0;
}
