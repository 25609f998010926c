import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { type ReviewOrder, type ShownCourse } from '@/server/courses';
import { givenStars } from '@/shared/reviews/given-stars';
import { goldStarIcon } from '@/shared/reviews/icons';
import { ReviewTools } from '@/shared/reviews/ReviewTools';
import { StarRows } from '@/shared/reviews/StarRows';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** Which reviews show, and in which order. */
export type RatesFilter = { order: ReviewOrder; rate: number | null };

export const allRates: RatesFilter = { order: 'DESC', rate: null };

export type RatedCourse = Pick<
  ShownCourse,
  | '_id'
  | 'ratesCounts'
  | 'oneStarsCount'
  | 'twoStarsCount'
  | 'threeStarsCount'
  | 'fourStarsCount'
  | 'fiveStarsCount'
>;

interface CourseReviewsHeaderProps {
  course: RatedCourse;
  ratesFilter: RatesFilter;
  setRatesFilter: (filter: RatesFilter) => void;
}

/** How many have rated the course, and how; and which of the reviews are to be seen. */
export function CourseReviewsHeader({ course, ratesFilter, setRatesFilter }: CourseReviewsHeaderProps) {
  const { ratesCounts } = course;
  return (
    <View>
      <Row alignItems="center" style={styles.summary}>
        <View style={styles.total}>
          <AppIcon icon={goldStarIcon} size={48} />
          <AppText look="subject" strong textAlign="center">
            {ratesCounts}
          </AppText>
        </View>
        <StarRows counts={course} total={ratesCounts} />
      </Row>
      {givenStars(course).length ? (
        <ReviewTools
          counts={course}
          rate={ratesFilter.rate}
          setRate={(rate) => setRatesFilter({ ...ratesFilter, rate })}
          order={ratesFilter.order}
          setOrder={(order) => setRatesFilter({ ...ratesFilter, order })}
          orders={['DESC', 'ASC']}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: across.apart, marginBottom: down.edge },
  total: { alignItems: 'center', minWidth: across.far * 2 },
});
