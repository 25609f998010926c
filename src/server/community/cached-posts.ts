import { type Query, type QueryClient } from '@tanstack/react-query';
import { queryClient as appCache } from '@/server/query';
import { getCachedData, setCachedData, type PagedData } from '@/ui-kit/cache-editing/cached-data';
import { type CommunityPost } from './records';

const lists = ['all-community-posts', 'community-posts', 'my-posts'];
const singles = ['community-post-by-id', 'community-post-by-number'];

const isPostList = ({ queryKey }: Pick<Query, 'queryKey'>) => lists.includes(String(queryKey[0]));

type Fits = (post: CommunityPost) => boolean;

/** Changes a post wherever it is kept: the feed's four orders, its topic, the patient's posts, its page. */
export function changePosts(
  fits: Fits,
  edit: (post: CommunityPost) => CommunityPost,
  queryClient: QueryClient = appCache,
) {
  const edited = (post: CommunityPost) => (fits(post) ? edit(post) : post);
  for (const { queryKey } of queryClient.getQueryCache().getAll()) {
    const entry = { queryClient, queryKey };
    if (singles.includes(String(queryKey[0]))) {
      const post = getCachedData<CommunityPost>(entry);
      if (post && fits(post)) setCachedData({ ...entry, data: edit(post) });
    } else if (isPostList(entry)) {
      editPages(entry, fits, (posts) => posts.map(edited));
    }
  }
}

/**
 * Removes posts from every list, for instance after one was hidden. A list that is being read right now would
 * bring them back, so that reading is stopped first.
 */
export async function removePosts(fits: Fits) {
  await appCache.cancelQueries({ predicate: isPostList });
  for (const { queryKey } of appCache.getQueryCache().findAll({ predicate: isPostList })) {
    editPages({ queryClient: appCache, queryKey }, fits, (posts) => posts.filter((post) => !fits(post)));
  }
  // A list that was being read for the first time has nothing to show, and would wait for ever.
  const hasNothing = (query: Query) => isPostList(query) && query.state.data === undefined;
  void appCache.refetchQueries({ predicate: hasNothing, type: 'active' });
}

/** For news about a post. It is read again with its comments, even if it was opened by its number. */
export const refreshPost = (postId: string) =>
  appCache.invalidateQueries({
    predicate: ({ queryKey: [name, id], state }) =>
      name === 'post-comments'
        ? id === postId
        : singles.includes(String(name)) && (state.data as CommunityPost | undefined)?._id === postId,
  });

type Entry = Parameters<typeof getCachedData>[0];

/** Lists without such a post stay the same, or their rows would be drawn again. */
function editPages(entry: Entry, fits: Fits, edit: (posts: CommunityPost[]) => CommunityPost[]) {
  const list = getCachedData<PagedData<CommunityPost>>(entry);
  if (!list?.pages.some(({ data }) => data?.some(fits))) return;
  const pages = list.pages.map((page) => ({ ...page, data: page.data && edit(page.data) }));
  setCachedData({ ...entry, data: { ...list, pages } });
}
