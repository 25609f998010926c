import { within } from '@/foundation/here';
import { storedFile } from '@/platform/files';
import { pictureAddress } from '@/server/consultants';
import { queryClient } from '@/server/query';
import { coursesKey, courseSubscriptionKey } from './cached';
import { type CourseRecord, type CourseSubscriptionRecord, type CourseVideoRecord } from './records';
import { getCourseSubscription, getVideoLink } from './requests';

type Film = Pick<CourseVideoRecord, '_id' | 'url'>;

/** How long the server's addresses play, in milliseconds. */
const HOUR = 3_600_000;

/** Anybody can play a paid film at such an address. They are only kept here, as long as their row shows. */
const links = new Map<string, { uri: string; end: number }>();
/** Files that didn't play. */
const broken = new Set<string>();

export const holdVideoLink = (videoId: string, uri: string) =>
  void links.set(videoId, { uri, end: Date.now() + HOUR });

export const forgetVideoLink = (videoId: string) => void links.delete(videoId);

/** Called when a film doesn't play. The next tap then asks for a new address. */
export function giveUpFilm(videoId: string) {
  links.delete(videoId);
  broken.add(videoId);
}

/** Where a film can be played without asking the server: on this device, or at an address that is still good. */
export async function knownFilm({ _id, url }: Film) {
  const ending = url.slice(url.lastIndexOf('.') + 1);
  const uri = broken.has(_id) ? undefined : await storedFile(`${_id}.${ending}`);
  if (uri) return { uri, isLoaded: true };
  const link = links.get(_id);
  return link && link.end > Date.now() ? { uri: link.uri, isLoaded: false } : undefined;
}

/** The same, or else an address that the server gives. */
export const findFilm = async (courseId: string, film: Film) =>
  (await knownFilm(film)) ?? { uri: await getVideoLink(courseId, film.url), isLoaded: false };

const findFilmIn = ({ sections }: CourseSubscriptionRecord, videoId: string) =>
  sections.flatMap(({ videos }) => videos).find(({ _id }) => _id === videoId);

/** A film with what the patient has seen of it, which the course itself doesn't know. */
export function withSeen<Video extends Pick<CourseVideoRecord, '_id' | 'seen' | 'seenDuration'>>(
  video: Video,
  joined: CourseSubscriptionRecord | undefined,
): Video {
  const own = joined && findFilmIn(joined, video._id);
  return own ? { ...video, seen: own.seen, seenDuration: own.seenDuration } : video;
}

/** The films of a course that is open, in their order over all its sections. */
export const filmsOf = (courseId: string) =>
  queryClient.getQueryData<CourseRecord>(coursesKey(courseId))?.sections.flatMap(({ videos }) => videos) ??
  [];

/** Milliseconds that a film waits at most for the place where it was left. */
const PATIENCE = 3000;

/**
 * How far the patient has come in a film, in seconds. Gives nothing if that can't be read now. Storing a new
 * place without knowing this one could take the patient back.
 */
export async function readSeenDuration(courseId: string, videoId: string) {
  const reading = queryClient.ensureQueryData({
    queryKey: courseSubscriptionKey(courseId),
    queryFn: () => getCourseSubscription(courseId),
    gcTime: 0,
  });
  const joined = await within(PATIENCE, reading).catch(() => undefined);
  return joined && (findFilmIn(joined, videoId)?.seenDuration ?? 0);
}

/** The address of the film that shows what the course is about, if the course has been opened. */
export function trailerOf(courseId: string) {
  const course = queryClient.getQueryData<CourseRecord>(coursesKey(courseId));
  return course && pictureAddress(course.bannerVideoUrl);
}
