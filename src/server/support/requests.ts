import { HELD, http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { mapped } from '@/server/failures';
import {
  type AppointmentTicket,
  type NormalTicket,
  readNotification,
  readQuestions,
  readTicket,
} from './records';

export const getPatientTicketsAPI = async (page: number) =>
  readPage((await http.get<unknown>(path`v2.0/api/tickets?page=${page}&limit=10`)).data, readTicket);

export async function addNormalTicketsAPI(ticket: NormalTicket) {
  // Money is worth the wait: whoever gives up after half a minute asks for the same refund twice.
  const limit = ticket.type === 'REFUND_REQUEST' ? undefined : HELD;
  return (await mapped(http.post<unknown>('v2.0/api/tickets/normal', ticket, limit))).data;
}

export const addTicketsAPI = async (ticket: AppointmentTicket) =>
  (await mapped(http.post<unknown>('api/tickets', ticket, { headers: { apiticketversion: 'v2' }, ...HELD })))
    .data;

export const getFAQquestionsAPI = async () => readQuestions((await http.get<unknown>('v2.0/api/faq/')).data);

export const getNotificationsAPI = async (page: number) =>
  readPage(
    (await http.get<unknown>(path`/api/patients/notifications?page=${page}&limit=10`)).data,
    readNotification,
  );

/** Tells that the patient has read the messages of the staff. */
export const resetTicketApi = (ticketId: string) => http.patch<unknown>(path`api/tickets/${ticketId}/reset`);

/** Tells the staff that the patient has written. */
export const notifyOfTicketApi = (ticketId: string) =>
  http.patch<unknown>(path`api/tickets/${ticketId}/notification`);

export const requestRefundApi = async ({ appointmentId }: { appointmentId: string }) =>
  (await http.put<unknown>(path`/api/appointments/${appointmentId}/warranty-refund`)).data;
