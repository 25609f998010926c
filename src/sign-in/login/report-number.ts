import {
  AdjustEvents,
  AnalyticsLogEvent,
  sessionRecorder,
  SetAnalyticsLogEvent,
  webengage,
} from '@/foundation/analytics';

/** Tells the outside services that somebody asks for a code. */
export function reportNumber(mobile: string) {
  webengage.track('Phone number entered', { 'Phone Number': mobile });
  sessionRecorder.event('Phone number entered');
  SetAnalyticsLogEvent(AnalyticsLogEvent.Phone_number_entered, { 'Phone Number': mobile });
  AdjustEvents.Phone_number_entered();
}
