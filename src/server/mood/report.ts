import {
  AdjustEvents,
  AnalyticsLogEvent,
  sessionRecorder,
  SetAnalyticsLogEvent,
  webengage,
} from '@/foundation/analytics';
import { type MoodRecord } from './records';

/** The recorder takes names without blanks; its words are joined by a tatweel. */
export function reportMoodRecord({ mood }: MoodRecord, more: { Reason?: string } = {}) {
  const value = mood.name.en;
  const moment = new Date().toISOString();
  const properties = { 'Value Selected': value, 'Date & Time': moment, ...more };
  webengage.track('Mood Tracker done', properties);
  sessionRecorder.event('Mood Tracker done', {
    'Value\u0640Selected': value,
    'Date\u0640&\u0640Time': moment,
    ...more,
  });
  SetAnalyticsLogEvent(AnalyticsLogEvent.Mood_Tracker_done, properties);
  AdjustEvents.mood_tracker_completed(properties);
}
