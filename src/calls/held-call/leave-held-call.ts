import { forgetRinging, leaveChannel } from '@/calls/session';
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
