import {
  AdjustEvents,
  AnalyticsLogEvent,
  sessionRecorder,
  SetAnalyticsLogEvent,
  webengage,
} from '@/foundation/analytics';

/** Tells every service which filter was chosen. Two of them take names without blanks only. */
export function reportFilter(name: 'Date Entered' | 'Feelings chosen', value: unknown) {
  const named = { [name]: value };
  const underscored = { [name.replace(' ', '_')]: value };
  webengage.track('Filter Applied - Counselling', named);
  sessionRecorder.event('Filter Applied - Counselling', underscored);
  SetAnalyticsLogEvent(AnalyticsLogEvent.filter_applied_counselling, underscored);
  AdjustEvents.Filter_Applied_Counselling(named);
}
