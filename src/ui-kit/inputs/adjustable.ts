import { type AccessibilityActionEvent, type ViewProps } from 'react-native';

interface Adjustable {
  label?: string;
  minimum: number;
  maximum: number;
  value: number;
  /** The meaning of the value, if the number alone doesn't say enough. */
  text?: string;
  /** Larger values are further left. */
  isMirrored?: boolean;
  isDisabled?: boolean;
  /** Called with a number of steps, which may go beyond the ends. */
  moveBy: (steps: number) => void;
}

const keys: Record<string, number> = {
  ArrowUp: 1,
  ArrowDown: -1,
  PageUp: 5,
  PageDown: -5,
  End: Infinity,
  Home: -Infinity,
};

/** Makes a view that fingers drag also work by keyboard and screen reader, on phones and in browsers. */
export function adjustable(props: Adjustable): ViewProps {
  const { minimum, maximum, value, moveBy, isDisabled = false } = props;
  const right = props.isMirrored ? -1 : 1;
  const steps: Record<string, number> = { ...keys, ArrowRight: right, ArrowLeft: -right };
  const browser = {
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      const by = steps[event.key];
      if (!by || isDisabled) return;
      event.preventDefault();
      moveBy(by);
    },
  };
  return {
    ...(browser as object),
    accessible: true,
    // Browsers make a slider of it, and iPhones know no other name.
    accessibilityRole: 'adjustable',
    tabIndex: isDisabled ? -1 : 0,
    'aria-label': props.label,
    'aria-disabled': isDisabled || undefined,
    'aria-valuemin': minimum,
    'aria-valuemax': maximum,
    'aria-valuenow': value,
    'aria-valuetext': props.text,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => {
      if (!isDisabled) moveBy(nativeEvent.actionName === 'increment' ? 1 : -1);
    },
  };
}
