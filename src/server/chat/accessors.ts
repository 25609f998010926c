import { useUserId } from '@/foundation/here';
import { keyOf, useServerMutation } from '@/server/query';
import { useChatHistory } from './history';
import { getAppointmentMessages, updateChatAccessRequest } from './requests';

export const appointmentMessagesKey = keyOf('appointment-messages');

/** What the patient and a consultant have written to each other, in all sessions. */
export function useGetAppointmentMessages(consultantId = '') {
  const patientId = useUserId() ?? '';
  return useChatHistory({
    queryKey: appointmentMessagesKey(consultantId, patientId),
    loadPage: (place) => getAppointmentMessages(consultantId, patientId, place),
    enabled: Boolean(consultantId && patientId),
  });
}

export const useUpdateChatAccessRequest = () => useServerMutation({ mutationFn: updateChatAccessRequest });
