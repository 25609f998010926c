import { View } from 'react-native';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useGetCourses } from '@/server/courses';
import { CourseCard } from '@/shared/course-card/CourseCard';
import { HomeRow } from './HomeRow';
import { shownInRow } from './shown-in-row';

/** Recorded courses. Nothing until they are there. */
export function CoursesHorizontalList() {
  const navigation = useRootNavigation();
  const { cards, hasMore } = shownInRow(useGetCourses());
  if (!cards.length) return null;
  // One alone fills a phone.
  const cardWidth = { width: width(cards.length === 1 ? 382 : 290) };
  return (
    <HomeRow
      title={strings.recordedCourses}
      onSeeAll={hasMore ? () => navigation.navigate('courses-list') : undefined}
    >
      {cards.map((course) => (
        <View key={course._id} style={cardWidth}>
          <CourseCard item={course} isHorizontal />
        </View>
      ))}
    </HomeRow>
  );
}
