import { store } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { closedAppointmentsKey, readAnew, upcomingAppointmentsKey } from '@/server/appointments';
import { settled } from '@/server/failures';
import {
  keyOf,
  pageUnlessLast,
  privateReply,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { type AppointmentTicket, type NormalTicket } from './records';
import {
  addNormalTicketsAPI,
  addTicketsAPI,
  getFAQquestionsAPI,
  getNotificationsAPI,
  getPatientTicketsAPI,
  requestRefundApi,
  resetTicketApi,
} from './requests';

export const ticketsKey = keyOf('myTickets');

/** Reads the tickets after every attempt: one whose reply got lost may be there, and isn't needed twice. */
function readTicketsAnew() {
  for (const key of [ticketsKey(), closedAppointmentsKey(), upcomingAppointmentsKey()]) {
    void queryClient.invalidateQueries({ queryKey: key });
  }
}

export const useAddTicket = () =>
  useServerMutation({
    mutationFn: (ticket: AppointmentTicket) => addTicketsAPI(ticket).finally(readTicketsAnew),
  });
export const useAddNormalTicket = () =>
  useServerMutation({
    mutationFn: (ticket: NormalTicket) => addNormalTicketsAPI(ticket).finally(readTicketsAnew),
  });

/** Takes the count of unread messages off a ticket. */
export const useResetTicket = () =>
  useServerMutation({
    mutationFn: resetTicketApi,
    repeats: 3,
    onSuccess: () => void queryClient.invalidateQueries({ queryKey: ticketsKey() }),
  });

export const useGetPatientTicketsAPI = () =>
  usePagedQuery({
    queryKey: ticketsKey(),
    loadPage: getPatientTicketsAPI,
    nextPage: pageUnlessLast,
    meta: privateReply,
  });

export const useGetFAQquestions = () =>
  useServerQuery({ queryKey: ['FAQList'], queryFn: getFAQquestionsAPI });

export const useGetNotifications = () =>
  usePagedQuery({
    queryKey: ['notifications'],
    loadPage: getNotificationsAPI,
    nextPage: pageUnlessLast,
    meta: privateReply,
  });

/** Asks for money back under the golden guarantee. Never repeated, since a lost reply must not ask twice. */
export const useRequestRefund = () =>
  useServerMutation({
    mutationFn: (session: { appointmentId: string }) =>
      settled(requestRefundApi(session), {
        find: async () => {
          const { isRefunded } = await readAnew(session.appointmentId);
          // A record that doesn't speak of refunds tells nothing: "it failed" would have the patient ask twice.
          if (isRefunded === undefined) throw new Error('The session doesn’t tell.');
          return isRefunded || undefined;
        },
        // The next press after a lost reply is refused, since the refund was asked for already.
        mayHideYes: () => true,
      }),
    onSuccess: (_reply, { appointmentId }) => {
      store.dispatch(updateCurrentAppointment(appointmentId, { isRefunded: true }));
      for (const listKey of [closedAppointmentsKey, upcomingAppointmentsKey]) {
        void queryClient.invalidateQueries({ queryKey: listKey() });
      }
    },
  });
