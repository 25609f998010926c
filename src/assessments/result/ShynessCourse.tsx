import { StyleSheet, View } from 'react-native';
import { envConfig } from '@/foundation/env-config';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useGetCourseById } from '@/server/courses';
import { CourseCard } from '@/shared/course-card/CourseCard';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SectionTitle } from '../history/SectionTitle';

/** The course for those who have just found out how shy they are. */
export function ShynessCourse() {
  const { data, isError, isPaused, isLoading, isRefetching } = useGetCourseById(envConfig.SHYNESS_COURSE_ID);
  if (!envConfig.SHYNESS_COURSE_ID || isError || (isPaused && !data)) return null;
  return (
    <View style={styles.section}>
      <SectionTitle title={strings.letsBookCourse} isRefetching={isRefetching} />
      {data ? <CourseCard item={data} /> : null}
      {isLoading ? (
        <View style={styles.waiting}>
          <AppSpinner />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: across.edge, paddingTop: down.apart },
  waiting: { height: height(275), justifyContent: 'center' },
});
