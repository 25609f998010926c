import { patientId } from '@/foundation/here';
import { type LanguageCode, strings } from '@/foundation/strings';
import { deviceType } from '@/platform/device';
import { loadFontsFor } from '@/platform/fonts';
import { lockToPortrait, prepareStatusBar, unlockOrientation } from '@/platform/window';
import { configureAxios } from '@/server/client';
import { settleSession } from '@/server/session/end-session';
import { loadSignedInParts } from '@/shell/navigation/signed-in-parts';
import { setCalendarLocale } from '@/foundation/calendar';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { followOtherTabs } from './follow-other-tabs';
import { followTimeZone } from './follow-time-zone';

/** Everything that has to happen between restoring the store and the first screen. */
export async function prepareStart() {
  prepareStatusBar();
  if (deviceType === 'Tablet') unlockOrientation();
  else lockToPortrait();
  initialiseLanguage();
  configureAxios();
  followOtherTabs();
  followTimeZone();
  await settleSession();
  await Promise.all([loadFontsFor(strings.getLanguage()), patientId() ? loadSignedInParts() : undefined]);
}

/** A language that was chosen just before the app ended counts more than the stored slice, once. */
function initialiseLanguage() {
  const requested = storage.getString('@lang');
  let language: LanguageCode;
  if (requested) {
    storage.delete('@lang');
    language = requested === 'ar' ? 'ar' : 'en';
    store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
  } else {
    language = store.getState().rtl.rtl ? 'ar' : 'en';
  }
  setCalendarLocale(language);
  strings.setLanguage(language);
}
