import { type AccessibilityActionEvent, type TextProps, type ViewProps } from 'react-native';
import { type WheelInput } from './wheel-input-types';

/** Fingers turn the wheel by themselves. This lets a screen reader turn it row by row. */
export function useWheelInput({ label, text, turnBy }: WheelInput) {
  const frameProps: ViewProps = {
    accessible: true,
    accessibilityRole: 'adjustable',
    accessibilityLabel: label,
    accessibilityValue: { text },
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      turnBy(nativeEvent.actionName === 'increment' ? 1 : -1),
  };
  return { id: '', frameProps, scrollerProps: {} };
}

export const rowProps = (_id: string, _row: number): TextProps => ({});
export const scrolling = undefined;
