import { type ComponentProps } from 'react';
import { strings } from '@/foundation/strings';
import { CoursesList } from './CoursesList';

/** All courses and the patient's own, on their own screen as on the home. */
export const courseTabs = (place: Omit<ComponentProps<typeof CoursesList>, 'myCourses'> = {}) => [
  { name: 'new-courses', title: strings.allCourses, list: <CoursesList {...place} /> },
  { name: 'joined-courses', title: strings.myCourses, list: <CoursesList myCourses {...place} /> },
];
