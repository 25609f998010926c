import { StyleSheet, View } from 'react-native';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { grayStarIcon, starIcon } from './icons';
import { SortComponent } from './SortComponent';
import { givenStars } from './stars';

/** Which reviews show, and in which order. Stays when a choice brings none, or there would be no way back. */
export function ReviewTools() {
  const { consultant, reviews } = useConsultantProfileContext();
  const { ratesFilter, setRatesFliter } = reviews;
  const values = givenStars(consultant);
  return (
    <Row alignItems="center" borderVariant="Gray03" style={styles.tools}>
      <Row style={[styles.chips, { gap: values.length === 5 ? across.close : across.near }]}>
        {values.map(({ stars }) => {
          const isChosen = ratesFilter.includes(stars);
          return (
            <StarChip
              key={stars}
              stars={stars}
              isChosen={isChosen}
              onPress={() => setRatesFliter(isChosen ? [] : [stars])}
            />
          );
        })}
      </Row>
      <VariantView variant="Gray01" style={styles.divider} />
      <SortComponent />
    </Row>
  );
}

interface StarChipProps {
  stars: number;
  isChosen: boolean;
  onPress: () => void;
}

function StarChip({ stars, isChosen, onPress }: StarChipProps) {
  const { Orange01, Orange02, Gray02 } = useColors();
  const look = isChosen
    ? { backgroundColor: Orange02, borderColor: Orange01 }
    : { backgroundColor: Gray02, borderColor: Gray02 };
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={0.7}
      hitSlop={{ top: 6, bottom: 6 }}
      aria-label={String(strings.formatString(strings.starsOfFive, { val: stars }))}
      aria-selected={isChosen}
      style={[styles.chip, look]}
    >
      <Row alignItems="center" style={styles.star}>
        <AppText look="note" strong variant={isChosen ? 'BlackBase' : 'GrayBase'}>
          {stars}
        </AppText>
        <View>
          <AppIcon icon={isChosen ? starIcon : grayStarIcon} size={12} />
        </View>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tools: { flexWrap: 'wrap', rowGap: down.near, paddingBottom: down.edge, borderBottomWidth: 1 },
  chips: { flexShrink: 0 },
  chip: {
    height: tall.chip,
    paddingHorizontal: across.close,
    borderWidth: 1,
    borderRadius: corner.round,
    justifyContent: 'center',
  },
  star: { gap: 2 },
  divider: { width: 1, height: down.edge, marginHorizontal: across.close },
});
