import { type ShownMood } from '@/server/mood';
import dayjs from 'dayjs';
import { serverNow } from '@/foundation/server-time';
import { leftUnsaved } from '@/foundation/unsaved';

export type MoodPage = 'welcome' | 'mood' | 'reason' | 'recommendations' | 'reminder';

/** A mood with the record that has been saved for it. */
export type RecordedMood = ShownMood & {
  recordId: string;
  /** Milliseconds since 1970. It stays when the patient corrects the mood. */
  recordDate: number;
};

/** Where the patient is in the sheet. */
export interface MoodProgress {
  /** The patient is new to the mood tracker: the sheet ends with the reminder. */
  isFirstTime: boolean;
  /** All pages up to the one in view, which is the last. */
  way: MoodPage[];
  selectedMood?: RecordedMood;
  /** What the record may hold already, even if the reply got lost. */
  saved: { reason?: string; description?: string };
}

export const MOOD_PROGRESS = 'mood sheet';

/** The mood that was being noted when the app ended. It lasts for its day: nobody wants yesterday's mood. */
export function leftMood(): MoodProgress | undefined {
  const left = leftUnsaved<MoodProgress>(MOOD_PROGRESS);
  return left && dayjs(left.selectedMood?.recordDate).isSame(serverNow(), 'day') ? left : undefined;
}
