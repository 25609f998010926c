import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useCourseReviews } from '@/server/courses';
import { type ShownReview } from '@/server/reviews';
import { ProgramReviewItem } from '@/shared/reviews/ProgramReviewItem';
import { ReviewLoadingComponent } from '@/shared/reviews/ReviewLoadingComponent';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { allRates, CourseReviewsHeader } from './CourseReviewsHeader';

const renderReview = ({ item, index }: { item: ShownReview; index: number }) => (
  <ProgramReviewItem item={item} index={index} />
);

/** Everything that was said of a course. */
export default function CourseReviewsScreen() {
  const { _id = '', ...counts } = useRouteParams<'course-reviews-screen'>();
  const [ratesFilter, setRatesFilter] = useState(allRates);
  const course = { ...noRates, ...counts, _id };
  return (
    <AppScreenContainer>
      <AppHeader title={strings.reviews} />
      <View {...hiddenFromRecordings} style={styles.page}>
        <PagedList
          pages={useCourseReviews(_id, ratesFilter, Boolean(_id))}
          renderItem={renderReview}
          ListHeaderComponent={
            <CourseReviewsHeader course={course} ratesFilter={ratesFilter} setRatesFilter={setRatesFilter} />
          }
          placeholder={<ReviewLoadingComponent count={10} />}
          empty={<ListNote isLow icon={emptyIcon} title={strings.noCourseReviews} />}
          hideIndicator
          contentContainerStyle={styles.list}
        />
      </View>
    </AppScreenContainer>
  );
}

const noRates = {
  ratesCounts: 0,
  oneStarsCount: 0,
  twoStarsCount: 0,
  threeStarsCount: 0,
  fourStarsCount: 0,
  fiveStarsCount: 0,
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingHorizontal: across.edge, paddingTop: down.edge },
});
