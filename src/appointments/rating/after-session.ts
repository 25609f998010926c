import { serverNow } from '@/foundation/server-time';
import { type AppointmentRecord } from '@/foundation/store';
import { awaitsRating, mayBeSurveyed, wasHeld } from '@/server/appointments';
import { getProgramProgress } from '@/server/programs';

/** What a patient is asked after a session: about the program once it is through, else the consultant, then the survey. */
export async function questionAfter(
  appointment: AppointmentRecord,
): Promise<'program' | 'consultant' | 'survey' | undefined> {
  const now = serverNow();
  if (!awaitsRating(appointment, now)) return mayBeSurveyed(appointment, now) ? 'survey' : undefined;
  const { progSubscription } = appointment;
  if (progSubscription) {
    const progress = await getProgramProgress(progSubscription).catch(() => undefined);
    if (!progress) return undefined;
    if (progress.isFinished && !progress.isRated) return 'program';
  }
  return wasHeld(appointment) ? 'consultant' : undefined;
}

/** Whoever gives five stars is invited to tell the community of it; in a program, once that is through. */
export async function leadsToCommunity(rate: number | undefined, progSubscription?: string | null) {
  if (rate !== 5) return false;
  if (!progSubscription) return true;
  return getProgramProgress(progSubscription).then(
    ({ isFinished }) => isFinished,
    () => false,
  );
}
