import { keyOf } from '@/server/query';

/** The one cache entry of an appointment, whichever accessor reads it. */
export const appointmentKey = keyOf('appointment');
export const upcomingAppointmentsKey = keyOf('upcoming-appointments');
export const closedAppointmentsKey = keyOf('closed-appointments');
export const ongoingAppointmentsKey = keyOf('ongoing-appointments');
/** The first appointments of one status. */
export const appointmentsKey = keyOf('appointments');
export const appointmentsCountKey = keyOf('my-appointments-count');
/** The session that comes next. */
export const latestPendingAppointmentKey = keyOf('lastPendingAppointment');
/** The patient's own record of an event. */
export const myEventKey = keyOf('myEvent');
/** Where the patient joins its meeting. */
export const myEventLinkKey = keyOf('myEventLink');
