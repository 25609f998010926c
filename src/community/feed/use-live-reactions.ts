import { envConfig } from '@/foundation/env-config';
import { patientId, useTimer } from '@/foundation/here';
import { useIsInFront } from '@/foundation/navigation/hooks';
import { serverNow } from '@/foundation/server-time';
import { onChild } from '@/platform/realtime';
import { updateCachedDataFromRealTime } from '@/server/community';
import { queryClient } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';

/** What the realtime database holds of a post. */
type LivePost = { reactions?: Record<string, number>; lastUser?: string };

type Kind = 'added' | 'changed' | 'removed';

/** Milliseconds without another change. A burst of them would draw the list again each time. */
const QUIET = 1200;

/** Brings other members' reactions to the posts of this screen, or to one alone, while the screen is in front. */
export function useLiveReactions(onlyPost?: string) {
  const isInFront = useIsInFront();
  const timer = useTimer();
  useFirebaseListener(() => {
    if (!isInFront) return undefined;
    const path = envConfig.communityPostsNode;
    let waiting: { postId: string; kind: Kind } | undefined;
    const hear = (kind: Kind) => (entry: LivePost | null, postId: string) => {
      // The database keeps no empty record: in a change without reactions the last one was taken back.
      if (!entry || (!entry.reactions && kind !== 'changed')) return;
      // The patient's own reactions are shown since the press. But news that waits for the same post is older than this.
      if (entry.lastUser === patientId() && waiting?.postId !== postId) return;
      if (onlyPost && postId !== onlyPost) return;
      const emojis = Object.entries(entry.reactions ?? {}).map(([reaction, count]) => ({ reaction, count }));
      const last = emojis.at(-1) ?? { reaction: '', count: 0 };
      // An older post that changes is told as new as well, and then with its last count only.
      if (kind === 'added' && waiting?.kind === 'changed' && waiting.postId === postId) return;
      waiting = { postId, kind };
      timer.start(() => {
        waiting = undefined;
        updateCachedDataFromRealTime({
          queryClient,
          postId,
          emoji: last.reaction,
          emojisLength: kind === 'removed' ? 0 : last.count,
          ...(kind === 'changed' ? { emojis, changed: true } : undefined),
          ...(kind === 'removed' ? { remove: true } : undefined),
        });
      }, QUIET);
    };
    const stops = [
      onChild({ path, orderByChild: 'updatedAt', startAt: serverNow() }, { added: hear('added') }),
      onChild(path, { changed: hear('changed'), removed: hear('removed') }),
    ];
    return () => stops.forEach((stop) => stop());
  }, [isInFront, onlyPost]);
}
