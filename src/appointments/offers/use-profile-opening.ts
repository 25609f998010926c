import { useRef, useState } from 'react';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { consultantInCache, fetchConsultant } from '@/server/consultants';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';

/** Who looks at what. */
const place = () =>
  `${store.getState().auth.user?.user?.id} ${navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : ''}`;

/**
 * Loads a consultant before the profile opens, where the cache doesn't hold one. `open` follows only while the same
 * patient is still on the same screen.
 */
export function useProfileOpening() {
  const isBusy = useRef(false);
  const [isLoading, setIsLoading] = useState(false);
  const problem = useModalState();

  const load = async (consultantId: string, open: () => void) => {
    if (isBusy.current) return;
    if (consultantInCache(consultantId)) return open();
    const pressedAt = place();
    isBusy.current = true;
    setIsLoading(true);
    try {
      await fetchConsultant(consultantId);
      report(consultantEvents.profileFetched);
      if (place() === pressedAt) open();
    } catch {
      if (place() === pressedAt) problem.onShow();
    } finally {
      isBusy.current = false;
      setIsLoading(false);
    }
  };
  return { load, isLoading, problem };
}
