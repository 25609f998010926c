/** Follows the appointment of a held call. Calls bring the held appointment and its end message with them. */
export function useUpdateCallAppointment() {}
