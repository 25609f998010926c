import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { windowsSoFar } from '@/ui-kit/sheets/open-windows';

const place = () =>
  [
    store.getState().auth.user?.user?.id,
    navigationRef.isReady() && navigationRef.getCurrentRoute()?.key,
    // Who has opened a sheet has turned to something else, though the screen is the same.
    windowsSoFar(),
  ].join(' ');

/**
 * For whatever has to be fetched before it opens: asked at the press, it gives a function that tells afterwards whether
 * the patient is still waiting there.
 */
export function rememberPlace() {
  const before = place();
  return () => place() === before;
}
