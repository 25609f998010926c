import {
  AdjustEvents,
  AnalyticsLogEvent,
  sessionRecorder,
  SetAnalyticsLogEvent,
  webengage,
} from '@/foundation/analytics';

/** Tells every service what somebody searched for; once for each text that has settled. */
export function reportSearch(text: string) {
  webengage.track('Consultant Searched', { text });
  sessionRecorder.event('Consultant Searched', { text });
  SetAnalyticsLogEvent(AnalyticsLogEvent.consultant_searched, { text });
  AdjustEvents.Consultant_Searched({ text });
}
