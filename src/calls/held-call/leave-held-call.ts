import { forgetRinging, leaveChannel } from '@/calls/session';
import { getCurrentRoute } from '@/foundation/navigation';
import { type RootState, store } from '@/foundation/store';

/** Whether a call is held, or the meeting of an event other than the given one. */
export const isHeldElsewhere = ({ callAppointment, eventMeeting }: RootState, eventId?: string) =>
  callAppointment.appointment !== null ||
  callAppointment.isFromAdmin ||
  (eventMeeting.eventId !== null && eventMeeting.eventId !== eventId);

/** Ends the call or the meeting that the patient is in, and rejects when that fails. */
export async function leaveHeldCall() {
  await leaveChannel();
  // What was about to begin doesn't any more.
  forgetRinging();
  store.dispatch({ type: 'clear-event-meeting' });
}

/**
 * Whether a call is on the screen that nothing but another call may cover: one that rings is answered or declined
 * first, and no bar would lead back to one with customer service.
 */
export function isCallInFront() {
  const name = getCurrentRoute()?.name;
  const { isFromAdmin } = store.getState().callAppointment;
  return name === 'incoming-call-screen' || (name === 'call-screen' && isFromAdmin);
}
