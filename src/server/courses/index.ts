export * from './accessors';
export { coursesKey, markCourseJoined } from './cached';
export type * from './records';
export * from './requests';
export type { CourseAuthor, ShownCourse } from './course-texts';
