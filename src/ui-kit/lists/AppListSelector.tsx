import { type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useRtl } from '@/foundation/language';
import { width } from '@/foundation/sizing';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Spacer } from '@/ui-kit/view/Spacer';
import { ChoiceChip } from './ChoiceChip';
import { isSelected, toggled, type Choice, type Selection } from './selection';
import { SidewaysRow } from './SidewaysRow';

export interface AppListSelectorProps<Item extends Choice> {
  data?: readonly Item[];
  /** The field that a chip shows, and the one that tells records apart. */
  keyLabel: keyof Item;
  keyValue: keyof Item;
  multipleChoice?: boolean;
  selectedValue?: Selection<NoInfer<Item>>;
  // Callers know which of the two they asked for.
  onChange?: (selection: never) => void;
  /** The field whose picture follows the label: vector markup, or an emoji with `showStringIcon`. */
  showIcon?: { keyValue?: keyof Item; showStringIcon?: boolean };
  disabled?: boolean;
  /** Several lines in place of one that scrolls sideways. */
  wrapping?: boolean;
  loading?: boolean;
  loadingMore?: boolean;
  /** Of every chip, and of every label. */
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  color?: unknown;
  error?: unknown;
  placeholderShimmer?: unknown;
}

/** Chips from which one value or several are chosen. */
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
