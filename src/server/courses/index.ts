export * from './accessors';
export { coursesKey, markCourseJoined, shynessTestsKey } from './cached';
export {
  filmsOf,
  findFilm,
  forgetVideoLink,
  giveUpFilm,
  holdVideoLink,
  knownFilm,
  readSeenDuration,
  trailerOf,
  withSeen,
} from './films';
export type * from './records';
export * from './requests';
export { type CourseAuthor, getCourseCountLabel, shownCourse, type ShownCourse } from './course-texts';
