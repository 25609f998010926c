import { navigate } from '@/foundation/navigation';
import { chooseHalvioPlusFlow, getHalvioPlusSubscriptionApi } from '@/server/membership';
import { signedInPatient } from './signed-in';

/** Leads to the membership: to its details for members, to its landing page for everybody else who is signed in. */
export async function openPlusLink() {
  const patientId = signedInPatient()?.id;
  const isStillHere = () => signedInPatient()?.id === patientId;
  if (!patientId) return;

  const usage = await getHalvioPlusSubscriptionApi();
  if (!isStillHere()) return;
  if (usage && !usage.expired) return navigate('halvio-plus-details');
  const halvioPlusFlow = await chooseHalvioPlusFlow();
  if (isStillHere()) navigate('halvioPlus', { halvioPlusFlow });
}
