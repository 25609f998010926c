import { type QueryClient } from '@tanstack/react-query';
import { getCachedData, setCachedData, type PagedData } from '@/ui-kit/cache-editing/cached-data';

type Count = { reaction: string; count: number };

/** What the realtime database tells of one post. */
interface ReactionUpdate {
  queryClient: QueryClient;
  /** The open screens; the cache alone knows where the post is shown. */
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

type Post = { _id: string; reactions?: (Count & { isUsed?: boolean })[] };

const lists = ['all-community-posts', 'community-posts', 'my-posts'];
const singles = ['community-post-by-id', 'community-post-by-number'];

/** Shades of one emoji differ after its first character only, and count as one reaction. */
const isSame = (a: string, b: string) => a.codePointAt(0) === b.codePointAt(0);

/** Other people's reactions change the counts and never the patient's own mark. */
function withCounts(post: Post, counts: Count[]): Post {
  const reactions = [...(post.reactions ?? [])];
  for (const { reaction, count } of counts) {
    const at = reactions.findIndex((known) => isSame(known.reaction, reaction));
    const known = reactions[at];
    if (known) reactions[at] = { ...known, count };
    else if (count) reactions.push({ reaction, count, isUsed: false });
  }
  return { ...post, reactions };
}

/** Brings the reaction counts of a post up to date wherever the cache holds it. */
export function updateCachedDataFromRealTime(update: ReactionUpdate) {
  const { queryClient, postId, emoji, emojisLength, emojis, changed, remove } = update;
  const counts = changed && emojis ? emojis : [{ reaction: emoji, count: remove ? 0 : emojisLength }];
  const edit = (post: Post) => (post._id === postId ? withCounts(post, counts) : post);

  for (const { queryKey } of queryClient.getQueryCache().getAll()) {
    const resource = String(queryKey[0]);
    const entry = { queryClient, queryKey };
    if (singles.includes(resource)) {
      const post = getCachedData<Post>(entry);
      if (post?._id === postId) setCachedData({ ...entry, data: edit(post) });
    } else if (lists.includes(resource)) {
      const list = getCachedData<PagedData<Post>>(entry);
      if (!list?.pages.some(({ data }) => data?.some(({ _id }) => _id === postId))) continue;
      const pages = list.pages.map((page) => ({ ...page, data: page.data?.map(edit) }));
      setCachedData({ ...entry, data: { ...list, pages } });
    }
  }
}
