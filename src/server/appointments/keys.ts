import { keyOf } from '@/server/query';

/** The one entry of an appointment, whichever accessor reads it. */
export const appointmentKey = keyOf('appointment');
export const upcomingAppointmentsKey = keyOf('upcoming-appointments');
export const closedAppointmentsKey = keyOf('closed-appointments');
export const ongoingAppointmentsKey = keyOf('ongoing-appointments');
/** The first appointments of one status. */
export const appointmentsKey = keyOf('appointments');
/** The session that comes next. */
export const latestPendingAppointmentKey = keyOf('lastPendingAppointment');
