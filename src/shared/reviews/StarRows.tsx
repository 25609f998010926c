import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { readAs, unread } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { givenStars, shareOf, type StarCounts } from './given-stars';
import { goldStarIcon } from './icons';

const opacities = [0.2, 0.4, 0.6, 0.8, 1];

interface StarRowsProps {
  counts: StarCounts | undefined;
  /** All ratings. */
  total: number;
}

/** How often each number of stars was given. */
export const StarRows = ({ counts, total }: StarRowsProps) => (
  <View style={styles.rows}>
    {givenStars(counts).map(({ stars, count }) => (
      <Row
        key={stars}
        alignItems="center"
        {...readAs(`${String(strings.formatString(strings.starsOfFive, { val: stars }))}: ${count}`)}
        style={styles.line}
      >
        <Row style={styles.stars}>
          {Array.from({ length: stars }, (_, at) => (
            <AppIcon key={at} icon={goldStarIcon} size={10} />
          ))}
        </Row>
        <AppText {...unread} look="tiny" variant="GrayBase" textAlign="center" style={styles.count}>
          {count}
        </AppText>
        <RatingBar share={shareOf(count, total)} opacity={opacities[stars - 1]!} />
      </Row>
    ))}
  </View>
);

interface RatingBarProps {
  /** From 0 to 1. */
  share: number;
  opacity: number;
}

/** The share of all ratings that are of one kind. */
export const RatingBar = ({ share, opacity }: RatingBarProps) => (
  <Row variant="Gray02" style={styles.track}>
    <VariantView variant="BlueBase" style={[styles.bar, { width: width(150) * share, opacity }]} />
  </Row>
);

const styles = StyleSheet.create({
  rows: { gap: down.tight },
  line: { gap: across.tight },
  stars: { width: width(52) },
  count: { minWidth: width(22) },
  track: { width: width(150), height: width(8), borderRadius: width(4), overflow: 'hidden' },
  bar: { height: '100%', borderRadius: width(4) },
});
