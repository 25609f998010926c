import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { vibrate } from '@/foundation/constants';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { type FilterItem } from '@/foundation/store/slices/consultants-filters';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { Amount } from '@/shared/price/Amount';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg, UpArrowSvg } from '@/ui-kit/icons/arrows';
import { Slider } from '@/ui-kit/inputs/Slider';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type FilterOption, type FilterSection } from './filter-sections';

interface SectionProps extends FilterSection {
  /** One value, or a list of them. */
  selectedItems: string | string[];
  setSelectedItems: (value: string, type: FilterItem) => void;
}

const SHOWN = 10;

/** One question with its options. The two longest lists open on demand. */
export function Section(props: SectionProps) {
  const { type, title, options, noTitle, noBorder, isLoading, selectedItems, setSelectedItems } = props;
  const isFolding = type === 'subTypes' || type === 'subcategory';
  const isMultiple = Array.isArray(selectedItems);
  const { Gray01 } = useColors();
  const [isOpen, setIsOpen] = useState(!isFolding);
  const [showsAll, setShowsAll] = useState(false);
  const isChecked = ({ value }: FilterOption) =>
    isMultiple ? selectedItems.includes(value) : selectedItems === value;

  return (
    <View style={[styles.section, noTitle && styles.continued, !noBorder && { borderBottomColor: Gray01 }]}>
      {noTitle ? null : isFolding ? (
        <Touchable aria-expanded={isOpen} activeOpacity={0.7} onPress={() => setIsOpen(!isOpen)}>
          <Row alignItems="center" style={styles.title}>
            <AppText look="body" strong style={styles.words}>
              {title}
            </AppText>
            {selectedItems.length ? (
              <AppText look="note" strong variant="BlueBase">
                {selectedItems.length}
              </AppText>
            ) : null}
            <AppIcon icon={isOpen ? UpArrowSvg : DownArrowSvg} size={20} />
          </Row>
        </Touchable>
      ) : (
        <AppText accessibilityRole="header" look="body" strong>
          {title}
        </AppText>
      )}
      {isOpen && isLoading ? <AppSpinner /> : null}
      {isOpen && options.length ? (
        <Row
          {...(type === 'subcategory' && hiddenFromRecordings)}
          role={isMultiple ? 'group' : 'radiogroup'}
          aria-label={title}
          style={styles.options}
        >
          {(showsAll ? options : options.slice(0, SHOWN)).map((option) => (
            <SectionItem
              key={option.value}
              label={option.label}
              isOneOfMany={isMultiple}
              isChecked={isChecked(option)}
              onPress={() => setSelectedItems(option.value, type)}
            />
          ))}
        </Row>
      ) : null}
      {isOpen && options.length > SHOWN ? (
        <Row>
          <Touchable activeOpacity={0.7} onPress={() => setShowsAll(!showsAll)}>
            <AppText look="text" strong variant="BlueBase">
              {showsAll ? strings.showLess : strings.showMore3}
            </AppText>
          </Touchable>
        </Row>
      ) : null}
    </View>
  );
}

interface SectionItemProps {
  label: string;
  isOneOfMany: boolean;
  isChecked: boolean;
  onPress: () => void;
}

function SectionItem({ label, isOneOfMany, isChecked, onPress }: SectionItemProps) {
  const { Blue01, Blue03, Gray02 } = useColors();
  const colors = isChecked
    ? { backgroundColor: Blue03, borderColor: Blue01 }
    : { backgroundColor: Gray02, borderColor: Gray02 };
  const press = () => {
    vibrate();
    onPress();
  };
  return (
    <Touchable
      accessibilityRole={isOneOfMany ? 'checkbox' : 'radio'}
      aria-checked={isChecked}
      aria-label={label}
      activeOpacity={0.8}
      onPress={press}
      style={[styles.option, colors]}
    >
      <AppText look="text" strong={isChecked} variant={isChecked ? 'BlueBase' : 'GrayBase'}>
        {label}
      </AppText>
    </Touchable>
  );
}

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
    // With both ends at their limits the price no longer counts.
    if (String(range) === String(all)) dispatch({ type: 'reset-selected-items', itemType: 'budget' });
    else setSelectedItems([...range], 'budget');
  };

  return (
    <View style={[styles.budget, { borderBottomColor: Gray01 }]}>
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
  section: {
    gap: down.edge,
    paddingVertical: down.apart,
    borderBottomWidth: 1,
    borderBottomColor: 'transparent',
  },
  continued: { paddingTop: 0 },
  title: { gap: across.close },
  words: { flex: 1 },
  options: { flexWrap: 'wrap', gap: across.near },
  option: {
    minHeight: Math.max(44, height(44)),
    justifyContent: 'center',
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
    borderRadius: corner.box,
    borderWidth: 1,
  },
  budget: { gap: down.near, paddingVertical: down.apart, borderBottomWidth: 1 },
  boxes: { gap: across.near },
  box: {
    flex: 1,
    alignItems: 'center',
    gap: down.tight,
    paddingVertical: down.close,
    borderRadius: corner.box,
  },
});
