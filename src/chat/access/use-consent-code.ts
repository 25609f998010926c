import { usePatient } from '@/foundation/here';
import { useChangeVerifyMethod } from '@/server/account';

/** Sends the patient a code whose entry counts as consent to one ticket. */
export function useConsentCode(ticketId: string) {
  const patient = usePatient();
  const phone = { mobile: patient?.mobile ?? '', countryCode: patient?.countryCode ?? '' };
  const { mutate, isLoading } = useChangeVerifyMethod();
  const send = (sendViaWhatsApp: boolean, outcome: Parameters<typeof mutate>[1]) => {
    if (!isLoading) mutate({ ticketId, ...phone, sendViaWhatsApp }, outcome);
  };
  return { phone, send, isLoading };
}
