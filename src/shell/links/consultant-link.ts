import { createIntercomEvent } from '@/foundation/analytics';
import { navigate } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { setDeepLinkingHalviConsultantNotAvailable } from '@/foundation/store/slices/utils';
import { consultantInCache, type ConsultantRecord, fetchConsultant } from '@/server/consultants';
import { signedInPatient } from './signed-in';
import { whenInside } from './when-inside';

export type LinkScreen = {
  setLoading: (loading: boolean) => void;
  setShowErrorModal: (show: boolean) => void;
};

/** Some consultants see the employees of companies only. */
function mayOpen({ isHalvioBusinessOnly }: ConsultantRecord) {
  return !isHalvioBusinessOnly || Boolean(signedInPatient()?.company);
}

async function fetchVisibly(id: string, { setLoading, setShowErrorModal }: LinkScreen) {
  setLoading(true);
  try {
    return await fetchConsultant(id);
  } catch {
    setShowErrorModal(true);
    return undefined;
  } finally {
    setLoading(false);
  }
}

export async function openConsultantLink(id: string, screen: LinkScreen) {
  await whenInside();
  const known = consultantInCache(id);
  const consultant = known ?? (await fetchVisibly(id, screen));
  if (!consultant) return;
  if (!mayOpen(consultant)) {
    store.dispatch(setDeepLinkingHalviConsultantNotAvailable(true));
    return;
  }
  if (!known) createIntercomEvent('viewConsultantProfile');
  navigate('consultant-profile', { id });
}
