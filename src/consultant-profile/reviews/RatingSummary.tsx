import { StyleSheet, View } from 'react-native';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { starIcon } from './icons';
import { RatingBar } from './RatingBar';
import { givenStars, shareOf } from './stars';

const opacities = [0.2, 0.4, 0.6, 0.8, 1];

/** How many have rated the consultant, and how. */
export function RatingSummary() {
  const { consultant } = useConsultantProfileContext();
  const { totalRates = 0 } = consultant ?? {};
  return (
    <Row alignItems="center" style={styles.summary}>
      <View style={styles.total}>
        {/* With a star beside it, it would read as a score. */}
        <AppText size={32} weight="700">
          {totalRates}
        </AppText>
        <AppText look="note" variant="GrayBase" textAlign="center">
          {strings.overall}
        </AppText>
      </View>
      <View style={styles.bars}>
        {givenStars(consultant).map(({ stars, count }) => (
          <Row
            key={stars}
            alignItems="center"
            role="img"
            aria-label={`${String(strings.formatString(strings.starsOfFive, { val: stars }))}: ${count}`}
            style={styles.line}
          >
            <Row style={styles.stars}>
              {Array.from({ length: stars }, (_, at) => (
                <AppIcon key={at} icon={starIcon} size={10} />
              ))}
            </Row>
            <AppText look="tiny" variant="GrayBase" textAlign="center" style={styles.count}>
              {count}
            </AppText>
            <RatingBar share={shareOf(count, totalRates)} opacity={opacities[stars - 1]!} />
          </Row>
        ))}
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  summary: { gap: across.near, marginVertical: down.edge },
  total: { width: width(138), alignItems: 'center' },
  bars: { gap: down.tight },
  line: { gap: across.tight },
  stars: { width: width(52) },
  count: { minWidth: width(22) },
});
