import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { deviceType } from '@/platform/device';
import { loadFontsFor } from '@/platform/fonts';
import { lockToPortrait, setTranslucentStatusBar, unlockOrientation } from '@/platform/window';
import { configureAxios } from '@/server/client';
import { loadInside } from '@/shell/navigation/inside';
import { initialiseLanguage } from './initialise-language';

/** What must be settled between the restored store and the first screen. */
export async function lift() {
  setTranslucentStatusBar();
  if (deviceType === 'Tablet') unlockOrientation();
  else lockToPortrait();
  initialiseLanguage();
  configureAxios();
  const isSignedIn = Boolean(store.getState().auth.user?.user?.id);
  await Promise.all([loadFontsFor(strings.getLanguage()), isSignedIn ? loadInside() : undefined]);
}
