/*
 * Turns courses and course subscriptions into the plain objects that the app receives.
 * `courseView` is set up once with the data and the reader, then called for a course; it adds up
 * subscriptions and stars and resolves the authors' ids to short profiles.
 * `courseSubscriptionView` instead merges one patient's progress into the sections. Both send
 * videos through `videoView`, which replaces the function that draws a thumbnail with its result.
 */
import { find, type Data } from '../records';
import { companyConsultantView } from './consultant-view';
import consultantsData from './consultants';
import coursesData, { videosOf, type Course, type CourseSubscription } from './courses';
import { withStars } from './opinions';
import type { Reader } from './server';

type Video = ReturnType<typeof videosOf>[number];

/**
 * `thumbnail` is a function and would be lost in JSON, so it is taken out and called here. That
 * also means pictures are made when a course is viewed, not when the data is set up.
 */
function videoView({ thumbnail, ...video }: Video) {
  const { file, blurHash } = thumbnail();
  return { ...video, thumbnailUrl: file, thumbnailBlurHash: blurHash };
}

export const courseView = (data: Data, reader: Reader) => (course: Course) => {
  const { _id, name, about, goals, price, oldPrice, sections, opinions, authors, guests } = course;
  const view = companyConsultantView(data, reader);
  // Holds the subscriptions of all patients, since the count below needs them too. Without a
  // visitor, the comparison is with undefined and `hasJoined` is false.
  const joined = data(coursesData).subscriptions.filter((subscription) => subscription.course === _id);
  // Called once each, so that file and hash come from the same picture.
  const [picture, banner] = [course.picture(), course.banner()];
  return {
    _id,
    title: name,
    description: about,
    goals,
    price,
    oldPrice,
    sections: sections.map((section) => ({ ...section, videos: section.videos.map(videoView) })),
    imageUrl: picture.file,
    imageBlurhash: picture.blurHash,
    bannerImageUrl: banner.file,
    bannerImageBlurhash: banner.blurHash,
    ...(course.hasFilm && { bannerVideoUrl: `course-${_id}.mp4` }),
    hasJoined: joined.some(({ patient }) => patient === reader.visitor?.id),
    videoCounts: videosOf(course).length,
    subscriptionsCount: course.subscribers + joined.length,
    ratesCounts: opinions.length,
    oneStarsCount: withStars(opinions, 1),
    twoStarsCount: withStars(opinions, 2),
    threeStarsCount: withStars(opinions, 3),
    fourStarsCount: withStars(opinions, 4),
    fiveStarsCount: withStars(opinions, 5),
    createdByConsultants: authors.map((id) => {
      // Authors are stored as ids and go through the view for companies, from which only a few
      // fields are kept. `type` is called `typeId` here.
      const author = view(find(data(consultantsData).consultants, id));
      const { nameV2, profile_image, profile_image_hash, type } = author;
      return { _id: id, nameV2, profile_image, profile_image_hash, typeId: type };
    }),
    createdByConsultantsInfo: guests,
  };
};

/**
 * Compares ids and not seconds: a video watched halfway doesn't count. With six of seven videos
 * seen the course is unfinished.
 */
export const isFinished = ({ seen }: CourseSubscription, course: Course) =>
  videosOf(course).every(({ _id }) => seen.has(_id));

/** A course that a patient has joined, with what has been seen of it. */
export function courseSubscriptionView(subscription: CourseSubscription, course: Course) {
  // The subscription must belong to the course that is passed with it, as nothing here compares
  // the two. `seen` and `seenDurations` are looked up by video id, and a video that was never
  // started gets 0 seconds.
  const { _id, createdAt, rate, seen, seenDurations } = subscription;
  return {
    _id,
    createdAt,
    rate,
    isFinished: isFinished(subscription, course),
    sections: course.sections.map(({ title, videos }) => ({
      title,
      videos: videos.map((video) => ({
        ...videoView(video),
        seen: seen.has(video._id),
        seenDuration: seenDurations.get(video._id) ?? 0,
      })),
    })),
  };
}
