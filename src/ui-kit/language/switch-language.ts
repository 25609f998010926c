import { type QueryClient } from '@tanstack/react-query';
import {
  AdjustEvents,
  AnalyticsLogEvent,
  sessionRecorder,
  SetAnalyticsLogEvent,
  setSegmentTrack,
  webengage,
} from '@/foundation/analytics';
import { setCalendarLocale } from '@/foundation/calendar';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { showSplash } from '@/platform/splash';
import { type Language } from './languages';
import { tellPushLanguage } from './push-language';

const isActive = ({ code }: Language) => store.getState().rtl.rtl === (code === 'ar');

/** The store comes last: its change rebuilds the interface, which then reads the new texts. */
function apply({ code }: Language) {
  setCalendarLocale(code);
  strings.setLanguage(code);
  store.dispatch({ type: 'set-language-rtl', payload: code === 'ar' });
}

export function switchFromIntro(language: Language) {
  const { code, label } = language;
  if (isActive(language)) return;
  showSplash();
  AdjustEvents.change_language_success();
  setSegmentTrack('change_language_success', { lang: code });
  webengage.track('Language Selected', { 'Language Name': label });
  sessionRecorder.event('Language Selected', { Language_Name: label });
  SetAnalyticsLogEvent(AnalyticsLogEvent.language_selected, { Language_Name: label });
  storage.set('@lang', code);
  apply(language);
}

/** Choosing the language in use only closes the sheet. */
export async function switchFromSheet(language: Language, queries: QueryClient, closeSheet: () => void) {
  const { code, label } = language;
  if (isActive(language)) return closeSheet();
  queries.removeQueries({ queryKey: ['consultant'] });
  showSplash();
  closeSheet();
  webengage.track('Language Selected', { 'Language Name': label });
  sessionRecorder.event('Language Selected', { Language_Name: label });
  SetAnalyticsLogEvent(AnalyticsLogEvent.language_selected, { 'Language Name': label });
  storage.set('navigateToMoreTab', 'true');
  storage.set('@lang', code);
  await tellPushLanguage(code);
  setSegmentTrack('app_lang', { lang: code });
  apply(language);
}
