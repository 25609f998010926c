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

/** Milliseconds without another change. A burst of them would draw the list again each time. */
const QUIET = 1200;

/** Brings other members' reactions to the posts of this screen, or to one alone, while the screen is in front. */
export function useLiveReactions(onlyPost?: string) {
  const isInFront = useIsInFront();
  const timer = useTimer();
  useFirebaseListener(() => {
    if (!isInFront) return undefined;
    let waitingFor: string | undefined;
    const hear = (isRemoved: boolean) => (entry: LivePost | null, postId: string) => {
      // The database keeps no empty record: in an entry without reactions the last one was taken back.
      if (!entry || (isRemoved && !entry.reactions)) return;
      // The patient's own reactions are shown since the press. But news that waits for the same post is older than this.
      if (entry.lastUser === patientId() && waitingFor !== postId) return;
      if (onlyPost && postId !== onlyPost) return;
      const emojis = Object.entries(entry.reactions ?? {}).map(([reaction, count]) => ({ reaction, count }));
      const last = emojis.at(-1) ?? { reaction: '', count: 0 };
      waitingFor = postId;
      timer.start(() => {
        waitingFor = undefined;
        updateCachedDataFromRealTime({
          queryClient,
          postId,
          emoji: last.reaction,
          ...(isRemoved
            ? { emojisLength: 0, remove: true }
            : { emojisLength: last.count, emojis, changed: true }),
        });
      }, QUIET);
    };
    // The database would send every post if it were asked for more than what changes from now on. So the first change
    // of an older post is told as a new entry.
    const news = { path: envConfig.communityPostsNode, orderByChild: 'updatedAt', startAt: serverNow() };
    return onChild(news, { added: hear(false), changed: hear(false), removed: hear(true) });
  }, [isInFront, onlyPost]);
}
