import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { useAppDispatch } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { Amount } from '@/shared/price/Amount';
import { Slider } from '@/ui-kit/inputs/Slider';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

type Range = readonly [minimum: number, maximum: number];

interface BudgetSectionProps {
  title: string;
  /** Empty, or the lowest and the highest price. */
  selectedItems: number[];
  setSelectedItems: (value: number[], type: 'budget') => void;
}

/** Riyals for 30 minutes. */
const all: Range = [50, 450];
const STEP = 10;

export function BudgetSection({ title, selectedItems, setSelectedItems }: BudgetSectionProps) {
  const dispatch = useAppDispatch();
  const { Gray01 } = useColors();
  /** Where a finger holds the handles. */
  const [held, setHeld] = useState<Range>();
  const [minimum = all[0], maximum = all[1]] = held ?? selectedItems;

  const choose = (range: Range) => {
    setHeld(undefined);
    // Whoever goes back to both ends no longer minds the price.
    if (String(range) === String(all)) dispatch({ type: 'reset-selected-items', itemType: 'budget' });
    else setSelectedItems([...range], 'budget');
  };

  return (
    <View style={[styles.section, { borderBottomColor: Gray01 }]}>
      <AppText accessibilityRole="header" look="body" strong>
        {title}
      </AppText>
      <Slider
        value={[minimum, maximum] as Range}
        minimum={all[0]}
        maximum={all[1]}
        step={STEP}
        label={[`${title}: ${strings.minimum}`, `${title}: ${strings.maximum}`]}
        textOf={(price) => `${price} ${strings.ryal}`}
        onChange={setHeld}
        onEnd={choose}
      />
      <Row style={styles.boxes}>
        <Price caption={strings.minimum} amount={minimum} />
        <Price caption={strings.maximum} amount={maximum} />
      </Row>
    </View>
  );
}

const Price = ({ caption, amount }: { caption: string; amount: number }) => (
  <VariantView variant="Gray02" style={styles.box}>
    <AppText look="note" variant="GrayBase" textAlign="center">
      {caption}
    </AppText>
    <Amount>{amount}</Amount>
  </VariantView>
);

const styles = StyleSheet.create({
  section: { gap: down.near, paddingVertical: down.apart, borderBottomWidth: 1 },
  boxes: { gap: across.near },
  box: {
    flex: 1,
    alignItems: 'center',
    gap: down.tight,
    paddingVertical: down.close,
    borderRadius: corner.box,
  },
});
