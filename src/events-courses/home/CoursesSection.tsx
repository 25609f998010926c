import { useNoLoginUser } from '@/server/account';
import { type HomeSectionProps } from '@/shared/home-section';
import { ListTabs } from '@/shared/list-tabs/ListTabs';
import { courseTabs } from '../course-lists/course-tabs';
import { CoursesList } from '../course-lists/CoursesList';

/** Recorded courses on the home. A guest has joined none, and needs no tabs. */
export default function CoursesSection(place: HomeSectionProps) {
  if (useNoLoginUser()) return <CoursesList {...place} />;
  return <ListTabs tabs={courseTabs(place)} bottomRoom={place.bottomRoom} />;
}
