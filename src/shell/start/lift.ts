import { deviceType } from '@/platform/device';
import { loadFonts } from '@/platform/fonts';
import { lockToPortrait, setTranslucentStatusBar, unlockOrientation } from '@/platform/window';
import { providePrescriptions } from '@/server/appointments/prescription';
import { configureAxios } from '@/server/client';
import { initialiseLanguage } from './initialise-language';

/** What must be settled between the restored store and the first screen. */
export async function lift() {
  setTranslucentStatusBar();
  if (deviceType === 'Tablet') unlockOrientation();
  else lockToPortrait();
  initialiseLanguage();
  configureAxios();
  providePrescriptions();
  await loadFonts();
}
