import { useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import { useCustomInsets } from '@/foundation/sizing';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

/** The largest share of the screen that a sheet covers, so that people see that it is a sheet. */
const TALLEST = 0.93;

/**
 * How much of a sheet is visible, and how far the keyboard moves it up. A low sheet moves as a whole. A tall
 * one keeps its upper edge and becomes lower.
 */
export function useSheetRoom(height: number, avoidsKeyboard: boolean) {
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const shownKeyboard = useKeyboardHeight();
  const keyboard = avoidsKeyboard ? shownKeyboard : 0;
  const tallestIn = (layerHeight: number) => layerHeight * TALLEST - ongoingCallHeaderHeight;
  const [layer, setLayer] = useState({ width: 0, now: 0, highest: 0, filling: NaN });

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setLayer((last) => ({
      width: layout.width,
      now: layout.height,
      highest: layout.width === last.width ? Math.max(last.highest, layout.height) : layout.height,
      // Hosts compute the height once. A sheet that fills its window must still do so when that turns.
      filling: last.width || Math.abs(height - tallestIn(layout.height)) > 2 ? last.filling : height,
    }));

  // On some phones the keyboard makes the window smaller. Any other change of the height is permanent.
  const lost = isPhoneApp && shownKeyboard ? layer.highest - layer.now : 0;
  /** Undefined before the first layout. */
  const layerHeight = layer.now + lost || undefined;
  const tallest = layerHeight ? tallestIn(layerHeight) : Infinity;
  const wholeHeight = height === layer.filling ? tallest : Math.min(height, tallest);
  return {
    onLayout,
    layerHeight,
    wholeHeight,
    visibleHeight: Math.min(wholeHeight, tallest - keyboard),
    lift: Math.max(0, keyboard - lost),
  };
}
