import { appAnalytics, type EventProperties } from '@/platform/sinks';
import { type AppEvent } from './event-names';

/** The service takes no blanks in names. */
export function SetAnalyticsLogEvent(name: AppEvent, properties: EventProperties = {}) {
  appAnalytics.logEvent(name.trim().replaceAll(' ', ''), properties);
}

export function SetAnalyticsCurrentScreen(screen: string) {
  // All self-assessments share this intro; each reports itself when it opens.
  if (screen === 'toMyGAD') return;
  appAnalytics.logScreenView({ screen_class: screen, screen_name: screen, screen_view: screen });
}
