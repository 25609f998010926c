import { useDraft } from '@/shared/drafts';

/** What the patient tells about a mood. */
interface MoodWords {
  /** The id of a reason. */
  reason?: string;
  description?: string;
}

/** Null takes the reason out of the record. */
const none: { note?: string; reason?: string | null } = {};

/**
 * What the patient tells about one mood. It is kept until it is saved, since a tap beside the sheet, a call
 * or a reload can close the sheet. `forget` is called with what was saved, and keeps what the patient has
 * changed since.
 */
export function useMoodWords(recordId: string, saved: MoodWords) {
  const [draft, change, current] = useDraft(`mood note ${recordId}`, none);
  const note = draft.note ?? saved.description ?? '';
  const reason = (draft.reason === undefined ? saved.reason : draft.reason) ?? undefined;
  return {
    note,
    reason,
    /** The record doesn't hold all of it yet. */
    isWaiting: note !== (saved.description ?? '') || reason !== (saved.reason ?? undefined),
    /** A note of blanks is no note. */
    write: (words: string) => {
      if (!words || words.trim()) change({ note: words });
    },
    choose: (next: string | undefined) => change({ reason: next ?? null }),
    forget(sent: { note: string; reason: string | undefined }) {
      const now = current();
      change({
        note: now.note === sent.note ? undefined : now.note,
        reason: (now.reason ?? undefined) === sent.reason ? undefined : now.reason,
      });
    },
  };
}
