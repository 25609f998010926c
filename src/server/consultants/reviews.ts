import { type InfiniteData } from '@tanstack/react-query';
import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { asFlag, asLocalText, asNumber, asRecord, asText, type LocalText } from '@/server/app-types';
import { readPage, readTime } from '@/server/app-types/read-page';
import { http, path } from '@/server/client';
import {
  extendResult,
  keyOf,
  pageAfter,
  usePagedQuery,
  fetcher,
  type PageEnvelope,
  queryClient,
} from '@/server/query';
import { mapped } from '../failures';
import { readIds } from './consultant-record';

export type SortType = 'DESC' | 'ASC';

/** The service's answer to a review. */
export type AdminReply = { name: LocalText; text: string; createdAt: string | number };

export type ReviewRecord = {
  _id: string;
  id: string;
  patient: { name: string };
  details: string;
  created_at: string | number;
  /** Stars. */
  rate: number;
  likesCount: number;
  /** Whether the signed-in patient likes it. */
  liked: boolean;
  adminReply: AdminReply | null;
};

export function readReply(value: unknown): AdminReply | null {
  const { name, text, createdAt } = asRecord(value);
  return text ? { name: asLocalText(name), text: asText(text), createdAt: readTime(createdAt) } : null;
}

function readReview(value: unknown): ReviewRecord {
  const record = asRecord(value);
  return {
    ...record,
    ...readIds(record),
    patient: { name: asText(asRecord(record.patient).name) },
    details: asText(record.details),
    created_at: readTime(record.created_at),
    rate: asNumber(record.rate),
    likesCount: asNumber(record.likesCount),
    liked: asFlag(record.liked),
    adminReply: readReply(record.adminReply),
  };
}

/** `rates`: only reviews with one of these numbers of stars; all when it is empty. */
export async function getConsultantReviews(
  page: number,
  consultantId: string,
  sortType: SortType,
  rates: number[],
  byLikes: boolean,
) {
  const stars = rates.map((rate) => path`&rate=${rate}`).join('');
  const order = byLikes ? { sortType: 'DESC', sortField: 'likesCount' } : { sortType };
  const { data } = await http.get<unknown>(
    path`api/rates/get-rates-paginated?consultant=${consultantId}` + stars,
    { params: { page, ...order }, headers: { apiversion: 'v3' } },
  );
  return readPage(data, readReview);
}

/** "5 Mar, 2024". Arabic has no comma there. */
export const reviewDate = (time: string | number) =>
  formatDate(time, strings.getLanguage() === 'ar' ? 'D MMM YYYY' : 'D MMM, YYYY');

const withLabels = (review: ReviewRecord) => ({
  ...review,
  patientName: review.patient.name,
  date: reviewDate(review.created_at),
});

export type ConsultantReview = ReturnType<typeof withLabels>;

type Reviews = { consultantId: string; sortType: SortType; sortByLikesCount: boolean };

export const consultantReviewsKey = keyOf('consultant-reviews');

export function useConsultantReviews({ consultantId, sortType, sortByLikesCount }: Reviews) {
  const [ratesFilter, setRatesFliter] = useState<number[]>([]);
  const result = usePagedQuery({
    queryKey: consultantReviewsKey(consultantId, sortType, ratesFilter, sortByLikesCount),
    loadPage: (page) => getConsultantReviews(page, consultantId, sortType, ratesFilter, sortByLikesCount),
    nextPage: pageAfter('pageNumber'),
    shape: withLabels,
  });
  return extendResult(result, { ratesFilter, setRatesFliter });
}

/** Translates into the other of the app's two languages. The server sees which one the text is in. */
export const translateReview = async (text: string) =>
  asText(asRecord(await fetcher<unknown>('v2.0/api/translate', { params: { text } })).text);

type Like = Pick<ReviewRecord, 'id' | 'liked' | 'likesCount'>;

/** Changes the review in every loaded list: it can stand in several, each with its own order or stars. */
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
    // The list may have been loaded again meanwhile, from before the server knew.
    showLike(after);
  } catch (failure) {
    showLike(before);
    throw failure;
  } finally {
    onTheirWay.delete(id);
  }
}
