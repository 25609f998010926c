import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type ConsultantReview } from '@/server/consultants';
import { givenStars, shareOf } from '@/shared/reviews/given-stars';
import { ReviewLoadingComponent } from '@/shared/reviews/ReviewLoadingComponent';
import { ReviewTools } from '@/shared/reviews/ReviewTools';
import { RatingBar, StarRows } from '@/shared/reviews/StarRows';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { readAs, unread } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { useConsultantProfileContext } from '../profile/ConsultantProfileHOC';
import { badReviewIcon, goodReviewIcon, nuetralReviewIcon } from './icons';
import { ReviewComponent } from './ReviewComponent';
import { SectionProblem } from './SectionProblem';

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
      <ProfileReviewTools />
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

/** How many have rated the consultant, and how. */
function RatingSummary() {
  const { consultant } = useConsultantProfileContext();
  const { totalRates = 0 } = consultant ?? {};
  return (
    <Row alignItems="center" style={styles.stars}>
      <View style={styles.ratings}>
        {/* With a star beside it, it would read as a score. */}
        <AppText size={32} weight="700">
          {totalRates}
        </AppText>
        <AppText look="note" variant="GrayBase" textAlign="center">
          {strings.overall}
        </AppText>
      </View>
      <StarRows counts={consultant} total={totalRates} />
    </Row>
  );
}

/** One choice for the profile and the sheet with all reviews. */
export function ProfileReviewTools() {
  const { consultant, reviews, ...sorting } = useConsultantProfileContext();
  const { ratesFilter, setRatesFliter } = reviews;
  return (
    <ReviewTools
      counts={consultant}
      rate={ratesFilter[0] ?? null}
      setRate={(rate) => setRatesFliter(rate === null ? [] : [rate])}
      orders={['DESC', 'ASC', 'LIKES']}
      order={sorting.sortByLikesCount ? 'LIKES' : sorting.sortType}
      setOrder={(order) => {
        sorting.setSortType(order === 'ASC' ? 'ASC' : 'DESC');
        sorting.setSortByLikesCount(order === 'LIKES');
      }}
    />
  );
}

/** All reviews, page after page. */
const ReviewsModal = ({ state }: { state: ReturnType<typeof useSheet> }) => (
  <Sheet state={state} title={strings.reviews} isTall>
    <View {...hiddenFromRecordings} style={styles.page}>
      <AllReviews />
    </View>
  </Sheet>
);

const renderReview = ({ item }: { item: ConsultantReview }) => <ReviewComponent item={item} inModal />;

function AllReviews() {
  const { reviews } = useConsultantProfileContext();
  return (
    <PagedList
      pages={reviews}
      renderItem={renderReview}
      placeholder={<ReviewLoadingComponent count={10} />}
      empty={<NoReviews />}
      hideIndicator
      noRefresh
      ListHeaderComponent={
        <>
          <FaceSummary />
          <ProfileReviewTools />
        </>
      }
      contentContainerStyle={styles.list}
    />
  );
}

/** The ratings at a glance: good, middling, bad. */
function FaceSummary() {
  const { consultant } = useConsultantProfileContext();
  const { BlackBase } = useColors();
  const { totalRates = 0, fiveStarsCount = 0, threeStarsCount = 0, oneStarsCount = 0 } = consultant ?? {};
  const faces = [
    { stars: 5, icon: goodReviewIcon, count: fiveStarsCount, opacity: 1 },
    { stars: 3, icon: nuetralReviewIcon, count: threeStarsCount, opacity: 0.6 },
    { stars: 1, icon: badReviewIcon, count: oneStarsCount, opacity: 0.24 },
  ];
  return (
    <Row alignItems="center" justifyContent="space-between" style={styles.summary}>
      <View style={styles.total}>
        <Row alignItems="center" style={styles.number}>
          <AppText size={32} weight="700">
            {totalRates}
          </AppText>
          <AppIcon icon={goodReviewIcon(BlackBase)} size={32} />
        </Row>
        <AppText look="note" variant="GrayBase">
          {strings.overall}
        </AppText>
      </View>
      <View style={styles.faces}>
        {faces.map(({ stars, icon, count, opacity }) => (
          <Row
            key={stars}
            alignItems="center"
            {...readAs(`${String(strings.formatString(strings.starsOfFive, { val: stars }))}: ${count}`)}
            style={styles.face}
          >
            <Row alignItems="center" style={[styles.figure, !count && styles.hidden]}>
              <AppIcon icon={icon(BlackBase)} size={20} />
              <AppText {...unread} look="note">
                {count}
              </AppText>
            </Row>
            <RatingBar share={shareOf(count, totalRates)} opacity={opacity} />
          </Row>
        ))}
      </View>
    </Row>
  );
}

/** Stars can be given without a word. */
const NoReviews = () => (
  <AppText look="text" variant="GrayBase" style={{ paddingVertical: down.edge }}>
    {strings.noSuchReviews}
  </AppText>
);

const styles = StyleSheet.create({
  stars: { gap: across.near, marginVertical: down.edge },
  ratings: { width: width(138), alignItems: 'center' },
  page: { flex: 1 },
  list: { paddingHorizontal: across.edge },
  summary: { marginVertical: down.edge, gap: across.near },
  total: { flexShrink: 1, alignItems: 'center' },
  number: { gap: across.close },
  faces: { gap: down.close },
  face: { gap: across.close },
  figure: { width: width(48), gap: across.tight },
  hidden: { opacity: 0 },
});
