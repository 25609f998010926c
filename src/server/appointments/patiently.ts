import { pause } from '@/foundation/here';
import { type AppointmentRecord } from '@/foundation/store';
import { gotNoReply } from '@/server/failures';

const MOST_RETRIES = 5;

/** Milliseconds before each retry. Without a connection an attempt fails at once. */
const BETWEEN = 500;

/** Repeats a read: a phone that a push has woken may not be online yet. All calls share the retries. */
export function patiently(fetch: (appointmentId: string) => Promise<AppointmentRecord>) {
  let retries = 0;
  return async function attempt(appointmentId: string): Promise<AppointmentRecord> {
    try {
      const appointment = await fetch(appointmentId);
      retries = 0;
      return appointment;
    } catch (failure) {
      if (!gotNoReply(failure) || retries >= MOST_RETRIES) {
        retries = 0;
        throw failure;
      }
      retries += 1;
      await pause(BETWEEN);
      return attempt(appointmentId);
    }
  };
}
