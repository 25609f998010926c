import { defineData } from '../records';

/** A text that waits for the patient's first chat key. */
type Waiting = { path: string; consultant: string; patient: string; text: string };

export default defineData(() => ({
  /** What a consultant and a patient have in common, by both: it takes a moment to work out. */
  keys: new Map<string, Buffer | undefined>(),
  /** Chats whose sample messages stand in the database. */
  opened: new Set<string>(),
  waiting: [] as Waiting[],
  /** The last message that a consultant has still to answer, by chat. */
  unanswered: new Map<string, string>(),
  /** When patients have opened a chat. */
  visits: [] as { appointment: string; at: number }[],
  /** When calls began and ended, by the id of their record. */
  calls: new Map<string, { START?: number; END?: number }>(),
}));
