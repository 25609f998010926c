import { isCallInFront } from '@/calls/held-call';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { patientId, signedInPatient, within } from '@/foundation/here';
import { afterGoals } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { setDeepLinkingHalviConsultantNotAvailable } from '@/foundation/store/slices/utils';
import { consultantInCache, type ConsultantRecord, fetchConsultant } from '@/server/consultants';
import { openConsultantProfile } from '../open-consultant';
import { awaitLink } from './awaited-link';

export type LinkScreen = {
  setLoading: (loading: boolean) => void;
  setShowErrorModal: (show: boolean) => void;
};

/** Some consultants only see employees of companies. */
function mayOpen({ isHalvioBusinessOnly }: ConsultantRecord) {
  return !isHalvioBusinessOnly || Boolean(signedInPatient()?.company);
}

/** Milliseconds. Reading a consultant never takes longer, even if it waits for a connection. */
const PATIENCE = 30_000;

async function fetchVisibly(id: string, { setLoading, setShowErrorModal }: LinkScreen) {
  const isAwaited = awaitLink();
  setLoading(true);
  try {
    const consultant = await within(PATIENCE, fetchConsultant(id));
    return isAwaited() ? consultant : undefined;
  } catch {
    if (isAwaited()) setShowErrorModal(true);
    return undefined;
  } finally {
    if (isAwaited()) setLoading(false);
  }
}

export async function openConsultantLink(id: string, screen: LinkScreen) {
  await whenInside();
  const known = consultantInCache(id);
  const consultant = known ?? (await fetchVisibly(id, screen));
  if (consultant) await afterGoals();
  // A call may have begun to ring since the link was followed.
  if (!consultant || isCallInFront()) return;
  if (!mayOpen(consultant)) {
    store.dispatch(setDeepLinkingHalviConsultantNotAvailable(true));
    return;
  }
  if (!known) report(consultantEvents.profileFetched);
  openConsultantProfile(id);
}

const isInside = () => patientId() || store.getState().utils.noLoginUser;

/** Waits until somebody has signed in or come in as a guest. Before that the server refuses the request. */
export function whenInside(): Promise<void> {
  if (isInside()) return Promise.resolve();
  return new Promise((resolve) => {
    const stop = store.subscribe(() => {
      if (!isInside()) return;
      stop();
      resolve();
    });
  });
}
