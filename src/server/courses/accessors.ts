import { useUserId } from '@/foundation/here';
import {
  extendResult,
  privateReply,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { shownReview } from '@/server/reviews';
import {
  coursesKey,
  courseSubscriptionKey,
  editSubscription,
  findInLists,
  shynessTestsKey,
  withVideo,
} from './cached';
import {
  addCourseReview,
  getCourseById,
  getCourseReviews,
  getCourses,
  getCourseSubscription,
  getShynessTests,
  putVideoSeen,
  putVideoSeenDuration,
  type ReviewOrder,
} from './requests';
import { shownCourse } from './course-texts';

/** All courses, or the patient's own, in the order that `sortSuffix` asks for. */
export function useGetCourses(joinedOnly?: boolean, sortSuffix = '') {
  const result = usePagedQuery({
    queryKey: coursesKey(joinedOnly || undefined, sortSuffix),
    loadPage: (page) => getCourses(page, joinedOnly, sortSuffix),
    shape: shownCourse,
  });
  return extendResult(result, {
    get totalCount() {
      return result.totalCount ?? 0;
    },
  });
}

/** Shows at once what a list already knows of the course, and reads it again at every opening. */
export const useGetCourseById = (courseId?: string) =>
  useServerQuery({
    queryKey: coursesKey(courseId),
    queryFn: () => getCourseById(courseId ?? ''),
    enabled: Boolean(courseId),
    initialData: () => findInLists(courseId),
    staleTime: 0,
    select: shownCourse,
  });

/** What the patient has seen of the course. It is read again at every opening. */
export function useCourseSubscription(courseId: string | undefined, enabled: boolean) {
  const isWanted = Boolean(courseId) && enabled;
  const result = useServerQuery({
    queryKey: courseSubscriptionKey(courseId),
    queryFn: () => getCourseSubscription(courseId ?? ''),
    enabled: isWanted,
    gcTime: 0,
  });
  return extendResult(result, {
    get isLoading() {
      return isWanted && result.isLoading;
    },
  });
}

/** Having seen the films opens the way to the rating, so this waits minutes for a connection. */
const REPEATS = 9;

export const useAddVideoSeen = () =>
  useServerMutation({
    mutationFn: putVideoSeen,
    repeats: REPEATS,
    onSuccess: ({ videoUpdated, allVideoSeen, courseId, videoId }) => {
      // An earlier try may have worked although its reply got lost. Then only the server knows the change.
      if (!videoUpdated)
        return void queryClient.invalidateQueries({ queryKey: courseSubscriptionKey(courseId) });
      editSubscription(courseId, (joined) => ({
        ...withVideo(joined, videoId, { seen: true }),
        isFinished: allVideoSeen,
      }));
    },
  });

export const useAddVideoSeenDuration = () =>
  useServerMutation({
    mutationFn: putVideoSeenDuration,
    repeats: REPEATS,
    onSuccess: ({ courseId, videoId, seenDuration }) =>
      void editSubscription(courseId, (joined) => withVideo(joined, videoId, { seenDuration })),
  });

type ReviewsFilter = { order: ReviewOrder; rate: number | null };

export const useCourseReviews = (courseId: string, { order, rate }: ReviewsFilter, enabled: boolean) =>
  usePagedQuery({
    queryKey: ['course-reviews', courseId, order, rate],
    loadPage: (page) => getCourseReviews(courseId, page, order, rate),
    enabled,
    shape: shownReview,
    gcTime: 0,
  });

export const useAddCourseReview = () =>
  useServerMutation({
    mutationFn: addCourseReview,
    onSuccess: ({ courseRate: { course, rate } }) => {
      if (course && rate) editSubscription(course, (joined) => ({ ...joined, rate }));
    },
  });

/** `since` is when the patient joined the course for the scale, if they have. A guest has no results. */
export const useShynessTests = (since?: number | null) =>
  useServerQuery({
    queryKey: shynessTestsKey(since),
    queryFn: () => getShynessTests(since),
    enabled: Boolean(useUserId()),
    meta: privateReply,
  });

/** The same, if it is loaded already. */
export const shynessTestsInCache = (since: number | null) =>
  queryClient.getQueryData<Awaited<ReturnType<typeof getShynessTests>>>(shynessTestsKey(since));
