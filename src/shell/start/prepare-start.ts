import { strings } from '@/foundation/strings';
import { deviceType } from '@/platform/device';
import { loadFontsFor } from '@/platform/fonts';
import { lockToPortrait, setTranslucentStatusBar, unlockOrientation } from '@/platform/window';
import { configureAxios } from '@/server/client';
import { settleSession } from '@/server/session/end-session';
import { isSignedIn } from '@/shell/links/signed-in';
import { loadSignedInParts } from '@/shell/navigation/signed-in-parts';
import { followOtherTabs } from './follow-other-tabs';
import { initialiseLanguage } from './initialise-language';

/** What must be settled between the restored store and the first screen. */
export async function prepareStart() {
  setTranslucentStatusBar();
  if (deviceType === 'Tablet') unlockOrientation();
  else lockToPortrait();
  initialiseLanguage();
  configureAxios();
  followOtherTabs();
  await settleSession();
  await Promise.all([loadFontsFor(strings.getLanguage()), isSignedIn() ? loadSignedInParts() : undefined]);
}
