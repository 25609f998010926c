import { type InfiniteData } from '@tanstack/react-query';
import { asRecord, asText } from '@/server/app-types';
import { http } from '@/server/client';
import { mapped } from '@/server/failures';
import { fetcher, type PageEnvelope, queryClient } from '@/server/query';
import { consultantReviewsKey, type ReviewRecord } from './reviews';

/** Into the other of the app's two languages: the server sees which one the text is in. */
export const translateReview = async (text: string) =>
  asText(asRecord(await fetcher<unknown>('v2.0/api/translate', { params: { text } })).text);

type Like = Pick<ReviewRecord, 'id' | 'liked' | 'likesCount'>;

/** A review can stand in several lists at once, each with an order or a number of stars of its own. */
function showLike({ id, liked, likesCount }: Like) {
  queryClient.setQueriesData<InfiniteData<PageEnvelope<ReviewRecord>>>(
    { queryKey: consultantReviewsKey() },
    (loaded) =>
      loaded && {
        ...loaded,
        pages: loaded.pages.map((page) => ({
          ...page,
          data: page.data?.map((review) => (review.id === id ? { ...review, liked, likesCount } : review)),
        })),
      },
  );
}

const onTheirWay = new Set<string>();

/** Likes a review, or takes the like back. It shows at once, and is undone when the server refuses. */
export async function switchLike({ id, liked, likesCount }: Like) {
  if (onTheirWay.has(id)) return;
  onTheirWay.add(id);
  const before = { id, liked, likesCount };
  const after = { id, liked: !liked, likesCount: Math.max(0, likesCount + (liked ? -1 : 1)) };
  showLike(after);
  try {
    await mapped(http.put<unknown>(liked ? 'api/rates/un-like' : 'api/rates/like', { rateDocumentId: id }));
    // The list may have been loaded in between, from before the server knew.
    showLike(after);
  } catch (failure) {
    showLike(before);
    throw failure;
  } finally {
    onTheirWay.delete(id);
  }
}
