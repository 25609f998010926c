import { useRef, useState } from 'react';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { consultantInCache, fetchConsultant } from '@/server/consultants';
import { rememberPlace } from '@/foundation/here';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/**
 * Loads a consultant before the profile opens, where the cache doesn't hold one. `open` follows only while the same
 * patient is still on the same screen.
 */
export function useProfileOpening() {
  const isBusy = useRef(false);
  const [isLoading, setIsLoading] = useState(false);
  const problem = useSheet();

  const load = async (consultantId: string, open: () => void) => {
    if (isBusy.current) return;
    if (consultantInCache(consultantId)) return open();
    const isStillHere = rememberPlace();
    isBusy.current = true;
    setIsLoading(true);
    try {
      await fetchConsultant(consultantId);
      report(consultantEvents.profileFetched);
      if (isStillHere()) open();
    } catch {
      if (isStillHere()) problem.open();
    } finally {
      isBusy.current = false;
      setIsLoading(false);
    }
  };
  return { load, isLoading, problem };
}
