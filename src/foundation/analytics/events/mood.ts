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
  /** Its name alone: what the patient has written about it stays with them. */
  reasonAdded: ({ reason }: { reason: string }) => {
    const time = now();
    const properties = { Reason: reason, 'Date & Time': time };
    return [
      ['engagement', 'Mood Tracker Reason Added', properties],
      ['recording', 'Mood Tracker Reason Added', { Reason: reason, 'Date_&_Time': time }],
      ['app', 'moodTrackerReasonAdded', properties],
      ['attribution', 'Mood\u0640Tracker\u0640Reason\u0640Added', properties],
    ];
  },
  /** A face on the home. */
  faceChosen: () => [['product', 'Book Service Clicked', { type: 'Mood' }]],
  /** Today's card on the home. */
  cardPressed: () => [['product', 'Mood']],
  /** One that is recommended for a mood. */
  programPressed: ({ name }: { name: string }) => [['product', 'Programs viewed', { title: name }]],
} satisfies EventTable;
