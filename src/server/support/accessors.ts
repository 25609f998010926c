import { store } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { closedAppointmentsKey, upcomingAppointmentsKey } from '@/server/appointments';
import {
  keyOf,
  pageUnlessLast,
  privateReply,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import {
  addNormalTicketsAPI,
  addTicketsAPI,
  getFAQquestionsAPI,
  getNotificationsAPI,
  getPatientTicketsAPI,
  requestRefundApi,
} from './requests';

export const useAddTicket = () => useServerMutation({ mutationFn: addTicketsAPI });
export const useAddNormalTicket = () => useServerMutation({ mutationFn: addNormalTicketsAPI });

export const ticketsKey = keyOf('myTickets');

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

/** Money back for a session under the golden guarantee. Never repeated: a lost reply must not ask twice. */
export const useRequestRefund = () =>
  useServerMutation({
    mutationFn: requestRefundApi,
    onSuccess: (_reply, { appointmentId }) => {
      store.dispatch(updateCurrentAppointment(appointmentId, { isRefunded: true }));
      for (const listKey of [closedAppointmentsKey, upcomingAppointmentsKey]) {
        void queryClient.invalidateQueries({ queryKey: listKey() });
      }
    },
  });
