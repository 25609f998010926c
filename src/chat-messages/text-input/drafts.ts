import { useSyncExternalStore } from 'react';
import { makeWatched } from '@/platform/watched';
import { watchSessionEnd } from '@/server/session/ending';

/** By chat. They last as long as the app runs and its patient is signed in. */
const drafts = new Map<string, ReturnType<typeof makeWatched<string>>>();

watchSessionEnd(() => drafts.clear());

function draftOf(chatId: string) {
  const kept = drafts.get(chatId) ?? makeWatched('');
  drafts.set(chatId, kept);
  return kept;
}

/** What the patient has begun to write in a chat, with the actions that change it. */
export function useDraft(chatId: string) {
  const draft = draftOf(chatId);
  return {
    text: useSyncExternalStore(draft.watch, draft.get),
    set: draft.set,
    /** Leaves the field empty at once, so that a second press finds nothing to send. */
    take() {
      const text = draft.get();
      draft.set('');
      return text;
    },
    /** Puts a text back that was taken, before what has been written since. */
    giveBack: (text: string) => draft.set([text, draft.get()].filter(Boolean).join('\n')),
  };
}
