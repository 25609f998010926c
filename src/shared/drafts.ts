import { useSyncExternalStore } from 'react';
import { keepUnsaved, leftUnsaved, onUnsavedBack } from '@/foundation/unsaved';
import { makeWatched } from '@/platform/watched';
import { isSessionEnding, watchSessionEnd } from '@/server/session/ending';

const KEPT = 'drafts';

/**
 * What the patient has begun to say about a session or to ask a consultant. It survives the screen and a
 * reload, and is removed at the sign-out.
 */
const drafts = makeWatched(leftUnsaved<Record<string, unknown>>(KEPT) ?? {});
drafts.watch(() => keepUnsaved(KEPT, drafts.get()));
onUnsavedBack(() => drafts.set({ ...leftUnsaved<Record<string, unknown>>(KEPT), ...drafts.get() }));

watchSessionEnd(() => {
  if (isSessionEnding()) drafts.set({});
});

/**
 * The draft with this name, or `empty` if nothing was entered; a function that changes it; and one that reads
 * it, for a reply that comes after the screen has gone.
 */
export function useDraft<Draft extends object>(name: string, empty: Draft) {
  const current = () => (drafts.get()[name] ?? empty) as Draft;
  const change = (changes: Partial<Draft>) =>
    drafts.set({ ...drafts.get(), [name]: { ...current(), ...changes } });
  return [useSyncExternalStore(drafts.watch, current), change, current] as const;
}
