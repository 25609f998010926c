import { type EventTable } from '../report';
import { now } from './properties';

type Recorded = { mood: string; reason?: string };

export const moodEvents = {
  /** A tatweel joins the words of the recorder's names. */
  recorded: ({ mood, reason }: Recorded) => {
    const time = now();
    const more = reason === undefined ? undefined : { Reason: reason };
    const properties = { 'Value Selected': mood, 'Date & Time': time, ...more };
    return [
      ['engagement', 'Mood Tracker done', properties],
      [
        'recording',
        'Mood Tracker done',
        { 'Value\u0640Selected': mood, 'Date\u0640&\u0640Time': time, ...more },
      ],
      ['app', 'moodTrackerDone', properties],
      ['attribution', 'mood_tracker_completed', properties],
    ];
  },
} satisfies EventTable;
