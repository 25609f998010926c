import { setCalendarLocale } from '@/foundation/calendar';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { type LanguageCode, strings } from '@/foundation/strings';

/** A language chosen just before the app ended wins over the stored slice once, then it is forgotten. */
export function initialiseLanguage() {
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
