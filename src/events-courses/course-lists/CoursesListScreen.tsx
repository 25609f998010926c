import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { CoursesList } from './CoursesList';

/** All recorded courses in one list. */
export default function CoursesListScreen() {
  return (
    <AppScreenContainer>
      <AppHeader title={strings.recordedCourses} />
      <CoursesList />
    </AppScreenContainer>
  );
}
