import { View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { NoReviews } from './NoReviews';
import { RatingSummary } from './RatingSummary';
import { ReviewComponent } from './ReviewComponent';
import { ReviewLoadingComponent } from './ReviewLoadingComponent';
import { ReviewsModal } from './ReviewsModal';
import { ReviewTools } from './ReviewTools';
import { SectionProblem } from './SectionProblem';
import { givenStars } from './stars';

const SHOWN = 10;

/** What others say of the consultant: how they have rated, the first reviews, and the way to all of them. */
export function ProfileReviews() {
  const { consultant, reviews } = useConsultantProfileContext();
  const sheet = useSheet();
  if (!consultant?.totalRates) return null;

  const { data, hasNextPage } = reviews;
  const hasMore = data && (data.length > SHOWN || hasNextPage);
  return (
    <View>
      <AppText accessibilityRole="header" look="body" strong>
        {strings.reviews}
      </AppText>
      <RatingSummary />
      <ReviewTools />
      <View {...hiddenFromRecordings}>
        <FirstReviews />
      </View>
      {hasMore ? (
        <ActionButton
          kind="secondary"
          btnText={strings.seeAll}
          onPress={() => sheet.open()}
          btnStyle={{ marginTop: down.edge }}
        />
      ) : null}
      <ReviewsModal state={sheet} />
    </View>
  );
}

function FirstReviews() {
  const { consultant, reviews } = useConsultantProfileContext();
  const { data, isError, isPaused, refetch, ratesFilter } = reviews;
  if (!data) {
    if (isError || isPaused) return <SectionProblem isPaused={isPaused} refetch={refetch} />;
    const expected = givenStars(consultant)
      .filter(({ stars }) => !ratesFilter.length || ratesFilter.includes(stars))
      .reduce((sum, { count }) => sum + count, 0);
    // As many as will come, so that the page doesn't jump.
    return <ReviewLoadingComponent count={Math.min(SHOWN, expected)} />;
  }
  if (!data.length) return <NoReviews />;
  const first = data.slice(0, SHOWN);
  return first.map((review, at) => (
    <ReviewComponent key={review.id} item={review} isLastItem={at === first.length - 1} />
  ));
}
