/*
 * Turns raw replies about recorded courses into records whose named fields have known types.
 * `readCourse` and `readCourseSubscription` are the two ways in; both pass their sections through
 * `readSection`, which hands the videos to `readVideo`. A course and the patient's progress in it
 * therefore hold videos of the same shape. The readers keep no state and make no requests, so they
 * can run on a reply wherever it comes from.
 */
import { asFlag, asList, asLocalText, asNumber, asRecord, asText, type LocalText } from '@/server/app-types';
import { type Goal, readGoal } from '@/server/app-types/goal';
import { type ConsultantRecord, readConsultant } from '@/server/consultants';
import { readTime } from '@/server/app-types/read-page';

export type CourseVideoRecord = {
  _id: string;
  title: LocalText;
  /** Seconds; so is `seenDuration`. */
  duration: number;
  /**
   * Read apart from `seen`: neither is worked out from the other here, so a `seenDuration` equal
   * to `duration` doesn't by itself make `seen` true.
   */
  seenDuration: number;
  seen: boolean;
  /** What the server exchanges for an address that plays for a while. */
  url: string;
  /** A file under the server's assets; so are the course's own pictures and its banner film. */
  thumbnailUrl: string;
  thumbnailBlurHash: string;
};

/** A recorded course. */
export type CourseRecord = {
  _id: string;
  title: LocalText;
  description: LocalText;
  goals: Goal[];
  sections: { title: LocalText; videos: CourseVideoRecord[] }[];
  imageUrl: string;
  imageBlurhash: string;
  bannerImageUrl: string;
  bannerImageBlurhash: string;
  bannerVideoUrl: string;
  price: number;
  oldPrice: number;
  hasJoined: boolean;
  videoCounts: number;
  subscriptionsCount: number;
  ratesCounts: number;
  oneStarsCount: number;
  twoStarsCount: number;
  threeStarsCount: number;
  fourStarsCount: number;
  fiveStarsCount: number;
  /** Authors with a profile in the service. */
  createdByConsultants: ConsultantRecord[];
  /** Authors that only the course knows. */
  createdByConsultantsInfo: { imageUrl: string; name: LocalText; position: LocalText }[];
};

/** What the patient has seen of a course. */
export type CourseSubscriptionRecord = {
  _id: string;
  createdAt: string | number;
  /** Every video has been seen. */
  isFinished: boolean;
  /** The patient's stars, 0 before there are any. */
  rate: number;
  /**
   * `readSection` reads the titles here too, since it is shared with courses, but this type
   * doesn't promise them.
   */
  sections: { videos: CourseVideoRecord[] }[];
};

function readVideo(value: unknown): CourseVideoRecord {
  const video = asRecord(value);
  // The spread has to come first. Fields that aren't named below pass through as they came, while
  // the named ones are replaced by their converted values; with the spread last, the raw values
  // would win.
  return {
    ...video,
    _id: asText(video._id),
    title: asLocalText(video.title),
    duration: asNumber(video.duration),
    seenDuration: asNumber(video.seenDuration),
    seen: asFlag(video.seen),
    url: asText(video.url),
    thumbnailUrl: asText(video.thumbnailUrl),
    thumbnailBlurHash: asText(video.thumbnailBlurHash),
  };
}

function readSection(value: unknown) {
  const section = asRecord(value);
  return { ...section, title: asLocalText(section.title), videos: asList(section.videos, readVideo) };
}

/**
 * Fields that `CourseRecord` doesn't name survive unconverted and unseen by the compiler. To rely
 * on another one, add it to the type and convert it here.
 */
export function readCourse(value: unknown): CourseRecord {
  const course = asRecord(value);
  return {
    ...course,
    _id: asText(course._id),
    title: asLocalText(course.title),
    description: asLocalText(course.description),
    goals: asList(course.goals, readGoal),
    sections: asList(course.sections, readSection),
    imageUrl: asText(course.imageUrl),
    imageBlurhash: asText(course.imageBlurhash),
    bannerImageUrl: asText(course.bannerImageUrl),
    bannerImageBlurhash: asText(course.bannerImageBlurhash),
    bannerVideoUrl: asText(course.bannerVideoUrl),
    price: asNumber(course.price),
    oldPrice: asNumber(course.oldPrice),
    hasJoined: asFlag(course.hasJoined),
    videoCounts: asNumber(course.videoCounts),
    subscriptionsCount: asNumber(course.subscriptionsCount),
    ratesCounts: asNumber(course.ratesCounts),
    oneStarsCount: asNumber(course.oneStarsCount),
    twoStarsCount: asNumber(course.twoStarsCount),
    threeStarsCount: asNumber(course.threeStarsCount),
    fourStarsCount: asNumber(course.fourStarsCount),
    fiveStarsCount: asNumber(course.fiveStarsCount),
    createdByConsultants: asList(course.createdByConsultants, readConsultant),
    createdByConsultantsInfo: asList(course.createdByConsultantsInfo, (entry) => {
      // Unlike the course around it, an entry isn't spread, so whatever else it holds besides
      // these three fields is dropped.
      const { imageUrl, name, position } = asRecord(entry);
      return { imageUrl: asText(imageUrl), name: asLocalText(name), position: asLocalText(position) };
    }),
  };
}

/**
 * `createdAt` may come out of `readTime` as a text or a number, so callers have to cope with both.
 */
export function readCourseSubscription(value: unknown): CourseSubscriptionRecord {
  const subscription = asRecord(value);
  return {
    ...subscription,
    _id: asText(subscription._id),
    createdAt: readTime(subscription.createdAt),
    isFinished: asFlag(subscription.isFinished),
    rate: asNumber(subscription.rate),
    sections: asList(subscription.sections, readSection),
  };
}
