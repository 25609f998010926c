import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { useIsBigScreen } from '@/foundation/sizing';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { HalvioPlusCount } from '@/membership/usage';
import { type ShownCourse, useGetCourses } from '@/server/courses';
import { useHalvioPlusSubscription } from '@/server/membership';
import { extendResult } from '@/server/query';
import { CourseCard } from '@/shared/course-card/CourseCard';
import { LoadingCards } from '@/shared/event-card/EventItemShimmer';
import { TABS_ROOM } from '@/shared/list-tabs/ListTabs';
import { SortHeader } from '@/shared/list-tabs/SortHeader';
import { useSorting } from '@/shared/list-tabs/use-sorting';
import { gray, outline } from '@/ui-kit/icons/draw';
import { film } from '@/ui-kit/icons/shapes';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';

const filmIcon = outline(film, { color: gray });

interface CoursesListProps {
  /** Only those that the patient has joined. */
  myCourses?: boolean;
  /** How much a card covers at the lower edge, in points of the device. */
  bottomRoom?: number;
  /** Called when the patient pulls the list down without a connection. */
  sayOffline?: () => void;
}

/** Recorded courses, in the order that the patient chooses. */
export function CoursesList({ myCourses, bottomRoom, sayOffline }: CoursesListProps) {
  const { querySort, ...sorting } = useSorting();
  const courses = useGetCourses(myCourses, querySort);
  const { isBigScreen } = useIsBigScreen();
  const { isHalvioPlusSubscribed, refetch: readUsage } = useHalvioPlusSubscription();
  const refresh = async () => {
    if (!store.getState().network.isConnected) return sayOffline?.();
    await courses.refetch();
    if (isHalvioPlusSubscribed) await readUsage();
  };
  return (
    <View style={styles.whole}>
      <SortHeader
        {...sorting}
        total={courses.totalCount}
        isLoaded={Boolean(courses.data)}
        forms={strings.coursesWithVal}
      />
      <PagedList
        pages={extendResult(courses, { refresh })}
        renderItem={({ item, index }: { item: ShownCourse; index: number }) => (
          // Side by side, the first two begin at one height.
          <CourseCard item={item} index={isBigScreen && index === 1 ? 0 : index} />
        )}
        ListHeaderComponent={<HalvioPlusCount isCourses />}
        placeholder={<LoadingCards isProgram />}
        empty={<ListNote icon={filmIcon} title={strings.noCoursesYet} />}
        problem={{ title: strings.loadingCoursesError }}
        inColumns
        hideIndicator
        room={TABS_ROOM}
        endingStyle={bottomRoom === undefined ? undefined : { paddingBottom: bottomRoom }}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 }, list: { paddingHorizontal: across.edge } });
