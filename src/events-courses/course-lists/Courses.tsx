import { strings } from '@/foundation/strings';
import { ListTabsScreen } from '@/shared/list-tabs/ListTabs';
import { courseTabs } from './course-tabs';

/** All recorded courses, and those that the patient has joined. */
export default function Courses() {
  return <ListTabsScreen title={strings.recordedCourses} tabs={courseTabs()} />;
}
