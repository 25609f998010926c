import { type QueryClient } from '@tanstack/react-query';
import { changePosts } from './cached-posts';
import { type CommunityPost } from './records';

type Count = { reaction: string; count: number };

/** What the realtime database tells of one post. */
interface ReactionUpdate {
  queryClient: QueryClient;
  /** The open screens. They aren't needed: the cache knows where the post is shown. */
  routes?: readonly unknown[];
  postId: string;
  /** The reaction that changed last, and its count. */
  emoji: string;
  emojisLength: number;
  /** On a change: all counts of the post. */
  emojis?: Count[];
  changed?: boolean;
  remove?: boolean;
}

/** Skin colours of an emoji count as one reaction. They only differ after the first character. */
export const isSameReaction = (a: string, b: string) => a.codePointAt(0) === b.codePointAt(0);

/** Other people's reactions change the counts, but never the patient's own mark. */
function withCounts(post: CommunityPost, counts: Count[]): CommunityPost {
  const reactions = [...post.reactions];
  for (const { reaction, count } of counts) {
    const at = reactions.findIndex((known) => isSameReaction(known.reaction, reaction));
    const known = reactions[at];
    if (known) reactions[at] = { ...known, count };
    else if (count) reactions.push({ reaction, count, isUsed: false });
  }
  return { ...post, reactions };
}

/** A reaction that nobody gives any more is missing in the database, so its count becomes 0. */
const withoutMissing = (post: CommunityPost, counts: Count[]): CommunityPost => ({
  ...post,
  reactions: post.reactions.map((known) =>
    known.isUsed || counts.some(({ reaction }) => isSameReaction(known.reaction, reaction))
      ? known
      : { ...known, count: 0 },
  ),
});

/** Brings the reaction counts of a post up to date wherever the cache holds it. */
export function updateCachedDataFromRealTime(update: ReactionUpdate) {
  const { queryClient, postId, emoji, emojisLength, emojis, changed, remove } = update;
  const all = changed ? emojis : undefined;
  const counts = all ?? [{ reaction: emoji, count: remove ? 0 : emojisLength }];
  changePosts(
    ({ _id }) => _id === postId,
    (post) => withCounts(all ? withoutMissing(post, all) : post, counts),
    queryClient,
  );
}
