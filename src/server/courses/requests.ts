/*
 * Sends the requests about courses, their videos and reviews, and the shyness scale, and gives
 * back replies with converted fields. Ids go into an address through `path`, which encodes them,
 * and the reply's `data` then goes through a reader or is converted on the spot. Nothing is cached
 * here, and a failed request rejects to the caller.
 */
import { asFlag, asNumber, asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { readReview } from '@/server/reviews';
import { readCourse, readCourseSubscription } from './records';

/** `sortSuffix` is one of `SortType`. */
export async function getCourses(page = 1, joinedOnly?: boolean, sortSuffix = '') {
  // Only `page` goes through `path`; the rest is joined on as it stands, so `sortSuffix` must
  // bring its own "&". `getCourses(2, true)` asks for `v2.0/api/courses?page=2&hasJoined=true`.
  // With `joinedOnly` false the filter is left out, which gives all courses and not just those the
  // patient hasn't joined.
  const address = path`v2.0/api/courses?page=${page}` + (joinedOnly ? '&hasJoined=true' : '') + sortSuffix;
  return readPage((await http.get<unknown>(address)).data, readCourse);
}

export const getCourseById = async (courseId: string) =>
  readCourse((await http.get<unknown>(path`v2.0/api/courses/${courseId}`)).data);

export const getCourseSubscription = async (courseId: string) =>
  readCourseSubscription((await http.get<unknown>(path`api/courses/${courseId}/subscription`)).data);

/** An address at which anybody can play the film for an hour. `videoUrl` is the film's `url`. */
export async function getVideoLink(courseId: string, videoUrl: string) {
  const params = { courseId, videoUrl };
  const { data } = await http.get<unknown>('v2.0/api/courses/pre-signed-url', { params });
  const signedUrl = asText(asRecord(data).signedUrl);
  // A reply without an address becomes a failure here, so callers never get an empty text to play.
  if (!signedUrl) throw new Error('The film has no address.');
  return signedUrl;
}

type SeenVideo = { courseId: string; videoId: string };

export async function putVideoSeen({ courseId, videoId }: SeenVideo) {
  const reply = asRecord((await http.patch<unknown>(path`api/courses/${courseId}/video`, { videoId })).data);
  // The ids come after the spread, so the result names the video that was asked about, whatever
  // the reply says.
  return {
    ...reply,
    /** The video had not been seen before. */
    videoUpdated: asFlag(reply.videoUpdated),
    allVideoSeen: asFlag(reply.allVideoSeen),
    courseId,
    videoId,
  };
}

/** `seenDuration` in seconds. */
type SeenDuration = SeenVideo & { seenDuration: number };

export async function putVideoSeenDuration({ courseId, videoId, seenDuration }: SeenDuration) {
  const address = path`api/courses/${courseId}/duration`;
  const { data } = await http.patch<unknown>(address, { videoId, seenDuration });
  // This is the duration that was sent, even if the reply holds another.
  return { ...asRecord(data), courseId, videoId, seenDuration };
}

export type ReviewOrder = 'ASC' | 'DESC';

export async function getCourseReviews(
  courseId: string,
  page = 1,
  order: ReviewOrder = 'DESC',
  rate?: number | null,
) {
  // Both null and 0 stars become undefined, which means reviews with any number of stars. The
  // order is by time of creation, so "DESC" puts the newest first.
  const params = { page, sortField: 'createdAt', sortType: order, rate: rate || undefined };
  const { data } = await http.get<unknown>(path`v2.0/api/courses/${courseId}/rates`, { params });
  return readPage(data, readReview);
}

type CourseRating = { courseId: string; courseSubscriptionId: string; rate: number; comment: string };

export async function addCourseReview({ courseId, courseSubscriptionId, rate, comment }: CourseRating) {
  const address = path`v2.0/api/courses/${courseId}/subscriptions/${courseSubscriptionId}/rate`;
  const reply = asRecord((await http.put<unknown>(address, { rate, comment })).data);
  const saved = asRecord(reply.courseRate);
  // Only `course` and `rate` of the saved review are converted; its other fields stay as they
  // came.
  return { ...reply, courseRate: { ...saved, course: asText(saved.course), rate: asNumber(saved.rate) } };
}

/** Results of the shyness scale. Those from before `since`, in milliseconds, are kept apart. */
export async function getShynessTests(since?: number | null) {
  // Without a date the present moment is the border. `??` keeps a `since` of 0 as a real date,
  // where `||` would replace it.
  const params = { date: since ?? Date.now() };
  const reply = asRecord(
    (await http.get<unknown>('v2.0/api/tests/shyness-scale-tests/progress', { params })).data,
  );
  const { before, after } = asRecord(reply.progress);
  // A missing result stays undefined, so it can be told from a result whose total is 0.
  const result = (value: unknown) =>
    value ? { ...asRecord(value), total: asNumber(asRecord(value).total) } : undefined;
  return {
    ...reply,
    /** How many patients have taken the scale. */
    totalCount: asNumber(reply.totalCount),
    progress: { before: result(before), after: result(after) },
  };
}
