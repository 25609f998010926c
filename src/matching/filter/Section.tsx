import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { vibrate } from '@/foundation/constants';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { type FilterItem } from '@/foundation/store/slices/consultants-filters';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg, UpArrowSvg } from '@/ui-kit/icons/arrows';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type FilterOption, type FilterSection } from './sections';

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
});
