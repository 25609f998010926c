import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { type RatedCourse } from './CourseReviewsHeader';

/** Leads to everything that was said of the course. */
export function CourseReviewsButton({ course }: { course: RatedCourse }) {
  const { _id, ratesCounts, ...counts } = course;
  const { oneStarsCount, twoStarsCount, threeStarsCount, fourStarsCount, fiveStarsCount } = counts;
  if (!ratesCounts) return null;
  return (
    <ActionButton
      kind="secondary"
      btnText={strings.seeAllReviews}
      onPress={() =>
        navigate('course-reviews-screen', {
          _id,
          ratesCounts,
          oneStarsCount,
          twoStarsCount,
          threeStarsCount,
          fourStarsCount,
          fiveStarsCount,
        })
      }
    />
  );
}
