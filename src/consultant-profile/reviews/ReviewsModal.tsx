import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type ConsultantReview } from '@/server/consultants';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { badReviewIcon, goodReviewIcon, nuetralReviewIcon } from './icons';
import { NoReviews } from './NoReviews';
import { RatingBar } from './RatingBar';
import { ReviewComponent } from './ReviewComponent';
import { ReviewLoadingComponent } from './ReviewLoadingComponent';
import { ReviewTools } from './ReviewTools';
import { shareOf } from './stars';

/** All reviews, page after page. */
export const ReviewsModal = ({ state }: { state: ReturnType<typeof useSheet> }) => (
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
          <ReviewTools />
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
            role="img"
            aria-label={`${String(strings.formatString(strings.starsOfFive, { val: stars }))}: ${count}`}
            style={styles.face}
          >
            <Row alignItems="center" style={[styles.figure, !count && styles.hidden]}>
              <AppIcon icon={icon(BlackBase)} size={20} />
              <AppText look="note">{count}</AppText>
            </Row>
            <RatingBar share={shareOf(count, totalRates)} opacity={opacity} />
          </Row>
        ))}
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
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
