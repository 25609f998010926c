import { queryClient } from '@/server/query';
import { getInfiniteCachedData, setInfiniteCachedData } from '@/ui-kit/cache-editing/cached-data';
import { type CommunityComment } from './records';

/** Changes the comments of a post, or the replies to a comment, in all loaded pages. */
export function changeComments(
  list: readonly ['post-comments' | 'comment-replies', id: string],
  edit: (comments: CommunityComment[]) => CommunityComment[],
) {
  const entry = { queryClient, queryKey: list };
  const { cachedData, cachedPages } = getInfiniteCachedData<CommunityComment>(entry);
  setInfiniteCachedData({ ...entry, cachedData, cachedPages: cachedPages?.map(edit) });
}
