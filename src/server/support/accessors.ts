import { store } from '@/foundation/store';
import {
  pageUnlessLast,
  queryClient,
  queryKey,
  usePagedQuery,
  useScrollInfiniteQuery,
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

export const useGetPatientTicketsAPI = () =>
  usePagedQuery({
    queryKey: ['myTickets'],
    loadPage: getPatientTicketsAPI,
    nextPage: pageUnlessLast,
  });

export const useGetFAQquestions = () =>
  useServerQuery({ queryKey: ['FAQList'], queryFn: getFAQquestionsAPI });

export const useGetNotifications = () =>
  useScrollInfiniteQuery({ name: 'notifications', fetcher: getNotificationsAPI });

/** Money back for a session under the golden guarantee. Never repeated: a lost reply must not ask twice. */
export const useRequestRefund = () =>
  useServerMutation({
    mutationFn: requestRefundApi,
    onSuccess: (_reply, { appointmentId }) => {
      const { currentAppointment, rtl } = store.getState();
      if (currentAppointment.appointment?._id === appointmentId) {
        const payload = { isRefunded: true };
        store.dispatch({ type: 'update-current-appointment', payload, isRtl: rtl.rtl });
      }
      for (const list of ['closed-appointments', 'upcoming-appointments']) {
        void queryClient.invalidateQueries({ queryKey: queryKey(list) });
      }
    },
  });
