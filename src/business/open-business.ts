import { signedInPatient } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';

/** Verified employees come to the specialists of their company, everybody else to the offer. */
export function openBusiness() {
  const patient = signedInPatient();
  if (patient?.halvioBusinessVerified) {
    navigate('new-consultants-screen', {
      isCompanyConsultants: true,
      companyId: patient.company ?? undefined,
    });
  } else navigate('halvioBusinessRedeem', { fromHome: true });
}
