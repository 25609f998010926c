import { localText, textOf } from '@/server/app-types';
import { useChatContext } from './chat-context';

/** Whom the patient writes to. The appointment knows the name before the profile has loaded. */
export function useConsultantName() {
  const { appointment, consultant } = useChatContext();
  return (
    localText(consultant.nameV2) ||
    textOf(appointment.consultant?.nameV2) ||
    (appointment.consultant?.name ?? '')
  );
}
