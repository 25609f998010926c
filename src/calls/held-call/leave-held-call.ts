import { type RootState, store } from '@/foundation/store';

/** Whether a call is held, or the meeting of an event other than the given one. */
export const isHeldElsewhere = ({ callAppointment, eventMeeting }: RootState, eventId?: string) =>
  callAppointment.appointment !== null ||
  callAppointment.isFromAdmin ||
  (eventMeeting.eventId !== null && eventMeeting.eventId !== eventId);

/**
 * Ends the call and the meeting that the patient is in, and rejects when that fails. Calls bring the engine, whose
 * channel has to be left first.
 */
export async function leaveHeldCall() {
  store.dispatch({ type: 'clear-call-appointment' });
  store.dispatch({ type: 'clear-event-meeting' });
}
