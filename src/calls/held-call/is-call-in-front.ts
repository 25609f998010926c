import { getCurrentRoute } from '@/foundation/navigation';
import { store } from '@/foundation/store';

/**
 * Whether a call is on the screen that nothing but another call may cover: one that rings is answered or declined
 * first, and no bar would lead back to one with customer service.
 */
export function isCallInFront() {
  const name = getCurrentRoute()?.name;
  const { isFromAdmin } = store.getState().callAppointment;
  return name === 'incoming-call-screen' || (name === 'call-screen' && isFromAdmin);
}
