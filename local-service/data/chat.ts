import { defineData } from '../records';

/** A text that waits for the patient's first chat key. */
type Waiting = { path: string; consultant: string; patient: string; text: string };

export default defineData(() => ({
  /** The shared keys of consultants and patients. They are kept, since computing them takes a moment. */
  keys: new Map<string, Buffer | undefined>(),
  /** Chats whose sample messages are in the database. */
  opened: new Set<string>(),
  waiting: [] as Waiting[],
  /** For each chat, the last message that the consultant still has to answer. */
  unanswered: new Map<string, string>(),
  /** When patients have opened a chat. */
  visits: [] as { appointment: string; at: number }[],
  /** When calls began and ended, by the id of their record. */
  calls: new Map<string, { START?: number; END?: number }>(),
}));
