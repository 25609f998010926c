export * from './accessors';
export type * from './records';
export * from './requests';
export type { CourseAuthor, ShownCourse } from './course-texts';
