/*
 * Changes the language of the app, either from the intro or from a sheet. Both paths skip a
 * language that is already active, cover the screen, report and store the choice, and end in the
 * same step that sets the calendar, the texts and the layout direction. Only the sheet also drops
 * the cached consultant queries and waits for the push server.
 */
import { type QueryClient } from '@tanstack/react-query';
import { report } from '@/foundation/analytics';
import { languageEvents } from '@/foundation/analytics/events/language';
import { setCalendarLocale } from '@/foundation/calendar';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { type LanguageCode, strings } from '@/foundation/strings';
import { showSplash } from '@/platform/splash';
import { type Language } from './languages';
import { tellPushLanguage } from './push-language';

/**
 * The store knows only the direction, so any code other than Arabic counts as active while the
 * layout runs left to right.
 */
const isActive = ({ code }: Language) => store.getState().rtl.rtl === (code === 'ar');

/** The store comes last. Its change rebuilds the interface, which must find the new texts. */
export function applyLanguage(code: LanguageCode) {
  setCalendarLocale(code);
  strings.setLanguage(code);
  store.dispatch({ type: 'set-language-rtl', payload: code === 'ar' });
}

export function switchFromIntro(language: Language) {
  if (isActive(language)) return;
  showSplash();
  report(languageEvents.chosenAtStart, language);
  storage.set('@lang', language.code);
  applyLanguage(language.code);
}

/** If this is the current language, only closes the sheet. */
export async function switchFromSheet(language: Language, queries: QueryClient, closeSheet: () => void) {
  // The code is stored before the wait for the server, which can take seconds, and the interface
  // changes only after it.
  const { code } = language;
  if (isActive(language)) return closeSheet();
  queries.removeQueries({ queryKey: ['consultant'] });
  showSplash();
  closeSheet();
  report(languageEvents.chosenLater, language);
  storage.set('navigateToMoreTab', 'true');
  storage.set('@lang', code);
  await tellPushLanguage(code);
  report(languageEvents.changed, language);
  applyLanguage(code);
}
