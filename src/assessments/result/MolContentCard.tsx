import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { FoldingCard } from '@/ui-kit/view/FoldingCard';
import { Row } from '@/ui-kit/view/Row';
import { type ProbabilityResult } from '../scales/contents';
import { type FactorScoreDetail } from '../scales/meanings';

/** The brand's green and orange are too pale for letters on these grounds. */
const levels: Record<
  ProbabilityResult,
  { ground: ColorName; text: ColorName; name: 'highLevel' | 'averageLevel' | 'lowLevel' }
> = {
  High: { ground: 'Green01', text: 'BlackBase', name: 'highLevel' },
  Average: { ground: 'Orange02', text: 'BlackBase', name: 'averageLevel' },
  Low: { ground: 'Red02', text: 'RedBase', name: 'lowLevel' },
};

/** One part of a result. A tap tells what it means. */
export function MolContentCard({ item }: { item: FactorScoreDetail }) {
  const { title, total, result, desc } = item;
  const { name, ...level } = levels[item.probabilityResult];
  const score = String(strings.formatString(strings.scoreOf, { number: result, count: total }));
  return (
    <FoldingCard
      title={title}
      label={`${title}: ${score}, ${strings[name]}`}
      grounds={['WhiteSurface', 'Gray03']}
      lines={['Gray03', 'Gray01']}
      badge={
        <Row variant={level.ground} alignItems="center" style={styles.badge}>
          <AppText look="tiny" variant={level.text}>
            {total}
          </AppText>
          <AppText look="tiny" variant={level.text}>
            /
          </AppText>
          <AppText look="text" strong variant={level.text}>
            {result}
          </AppText>
        </Row>
      }
    >
      {desc}
    </FoldingCard>
  );
}

const styles = StyleSheet.create({
  badge: {
    gap: 2,
    paddingHorizontal: across.near,
    paddingVertical: down.tight,
    borderRadius: corner.round,
  },
});
