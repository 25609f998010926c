import { type ReactNode } from 'react';
import { type StyleProp, type TextStyle, type ViewStyle, StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { width, height } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Spacer } from '@/ui-kit/view/Spacer';
import { Touchable } from '@/ui-kit/view/Touchable';
import { SidewaysRow } from './SidewaysRow';

interface AppListSelectorProps<Item extends Choice> {
  data?: readonly Item[];
  /** The field that a chip shows, and the one that identifies a record. */
  keyLabel: keyof Item;
  keyValue: keyof Item;
  multipleChoice?: boolean;
  selectedValue?: Selection<NoInfer<Item>>;
  // The type depends on `multipleChoice`, which callers know.
  onChange?: (selection: never) => void;
  /** The field whose picture follows the label: vector markup, or an emoji with `showStringIcon`. */
  showIcon?: { keyValue?: keyof Item; showStringIcon?: boolean };
  disabled?: boolean;
  /** The chips take several lines. Otherwise one line scrolls sideways. */
  wrapping?: boolean;
  loading?: boolean;
  loadingMore?: boolean;
  /** The style of every chip, and that of every label. */
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  color?: unknown;
  error?: unknown;
  placeholderShimmer?: unknown;
}

/**
 * Chips to choose one value or several from.
 * @deprecated Nothing uses it; take `ChoiceCard`.
 */
export function AppListSelector<Item extends Choice>(props: AppListSelectorProps<Item>) {
  const { data = [], keyLabel, keyValue, multipleChoice = false, selectedValue, showIcon } = props;
  const { wrapping = false, disabled = false } = props;
  const endMargin = useRtl() ? 'marginLeft' : 'marginRight';
  if (props.loading) return <AppSpinner />;

  const onChange = props.onChange as ((selection: unknown) => void) | undefined;
  const iconOf = (item: Item) => {
    const icon = showIcon?.keyValue && String(item[showIcon.keyValue] ?? '');
    if (!icon) return null;
    return showIcon.showStringIcon ? <AppText>{icon}</AppText> : <AppIcon icon={icon} />;
  };
  const chips = data.map((item, index) => (
    <ChoiceChip
      key={index}
      label={String(item[keyLabel] ?? '')}
      icon={iconOf(item)}
      isSelected={isSelected(item, selectedValue, keyValue, multipleChoice)}
      isOneOfMany={multipleChoice}
      disabled={disabled}
      onPress={() => onChange?.(toggled(item, selectedValue, keyValue, multipleChoice))}
      style={[
        wrapping ? { margin: width(6) } : { [endMargin]: index < data.length - 1 ? 8 : 0 },
        props.style,
      ]}
      titleStyle={props.titleStyle}
    />
  ));
  const content = (
    <>
      {chips}
      {props.loadingMore ? (
        <>
          <Spacer width={20} />
          <AppSpinner />
        </>
      ) : null}
    </>
  );
  return wrapping ? <Row style={{ flexWrap: 'wrap' }}>{content}</Row> : <SidewaysRow>{content}</SidewaysRow>;
}

interface ChoiceChipProps {
  label: string;
  icon: ReactNode;
  isSelected: boolean;
  isOneOfMany: boolean;
  disabled: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  titleStyle: StyleProp<TextStyle>;
}

function ChoiceChip(props: ChoiceChipProps) {
  const { label, icon, isSelected, isOneOfMany, disabled, onPress, style, titleStyle } = props;
  const { Gray01, Gray02, Gray03, white } = useColors();
  const colors = isSelected
    ? { backgroundColor: Gray02, borderColor: Gray01 }
    : { backgroundColor: white, borderColor: Gray03 };
  const { height: leastHeight = height(40) } = StyleSheet.flatten(style) ?? {};
  return (
    <Touchable
      accessibilityRole={isOneOfMany ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      aria-label={label}
      aria-disabled={disabled}
      activeOpacity={disabled ? 1 : 0.9}
      hitSlop={2}
      onPress={disabled ? undefined : onPress}
      // A label that is too long for the phone gets a second line.
      style={[colors, styles.chip, style, { height: 'auto', minHeight: leastHeight }]}
    >
      <Row style={styles.content}>
        <AppText
          size={15}
          weight="400"
          variant={isSelected ? 'BlackBase' : 'GrayBase'}
          style={[styles.label, titleStyle]}
        >
          {label}
        </AppText>
        {icon}
      </Row>
    </Touchable>
  );
}

type Choice = object;

/** A record if one can be chosen, a list if several can. An empty record is no selection. */
type Selection<Item extends Choice> = Partial<Item> | readonly Partial<Item>[] | null | undefined;

const asList = <Item extends Choice>(selection: Selection<Item>): readonly Partial<Item>[] =>
  Array.isArray(selection) ? selection : [];

function isSelected<Item extends Choice>(
  item: Item,
  selection: Selection<Item>,
  key: keyof Item,
  multipleChoice: boolean,
) {
  if (multipleChoice) return asList(selection).some((entry) => entry[key] === item[key]);
  const chosen = selection as Partial<Item> | null | undefined;
  return Boolean(chosen && Object.keys(chosen).length) && chosen?.[key] === item[key];
}

/** The selection after a tap on the item. A single choice can be changed, but not removed. */
function toggled<Item extends Choice>(
  item: Item,
  selection: Selection<Item>,
  key: keyof Item,
  multipleChoice: boolean,
): Partial<Item> | Partial<Item>[] {
  if (!multipleChoice) return item;
  const chosen = asList(selection);
  return isSelected(item, selection, key, true)
    ? chosen.filter((entry) => entry[key] !== item[key])
    : [...chosen, item];
}

const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    paddingHorizontal: width(12),
    paddingVertical: height(6),
    borderRadius: width(8),
    borderWidth: 1,
  },
  label: { flexShrink: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-between', gap: width(7) },
});
