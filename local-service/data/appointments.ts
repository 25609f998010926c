import { defineData, idOf, text, type Data, type Text } from '../records';
import { sampleSessions } from './sample-sessions';

const MINUTE = 60_000;

export type Appointment = {
  _id: string;
  /** The number that patients see. */
  uniqueID: string;
  patient: string;
  /** Missing until a consultant has taken an instant session. */
  consultant?: string;
  type: 'scheduled' | 'instant';
  /** Missing until a time is chosen, or an instant session is taken. */
  start?: number;
  /** Minutes. */
  duration: number;
  created_at: number;
  /** When the consultant has ended it, if that wasn't at the planned time. */
  endedAt?: number;
  /** What became of a session that didn't take place. */
  outcome?: 'cancelled' | 'transferred' | 'expired';
  /** What the patient paid, in riyals. */
  paid?: number;
  /** The consultant's recommendations. */
  recommendation?: Text;
  /** Fields that the app gets unchanged. */
  more: Record<string, unknown>;
};

export const endOf = ({ start = Infinity, duration, endedAt }: Appointment) =>
  endedAt ?? start + duration * MINUTE;

/** A session begins and ends by the clock. */
export function statusOf(appointment: Appointment, now = Date.now()) {
  const { outcome, start = Infinity } = appointment;
  if (outcome) return outcome;
  if (now < start) return 'pending';
  return now < endOf(appointment) ? 'on-going' : 'completed';
}

export const isOpen = (appointment: Appointment) => ['pending', 'on-going'].includes(statusOf(appointment));

export default defineData((data: Data) => ({
  appointments: sampleSessions(data),
  cancelReasons: [
    { text: text('ظرف طارئ', 'Something came up'), refundPercent: 100, allowAfterDurationInMin: 0 },
    {
      text: text('الموعد لم يعد مناسبًا', 'The time no longer suits me'),
      refundPercent: 100,
      allowAfterDurationInMin: 0,
    },
    {
      text: text('أرغب في مختص آخر', 'I would like another specialist'),
      refundPercent: 80,
      allowAfterDurationInMin: 0,
    },
    {
      text: text('لم يحضر المختص', 'The specialist did not come'),
      refundPercent: 100,
      allowAfterDurationInMin: 10,
    },
  ].map((reason) => ({ _id: idOf('cancel reason', reason.text.en), ...reason })),
}));
