import { getBigModalHeight } from '@/foundation/sizing';
import { useLiveWindow } from '@/platform/window';

/** The height of a sheet that nearly fills the window, also after the window has turned or been resized. */
export function useBigModalHeight(offset = 0) {
  'use no memo'; // The compiler doesn't see that the result depends on the window.
  useLiveWindow();
  return getBigModalHeight(offset);
}
