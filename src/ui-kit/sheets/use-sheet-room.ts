import { useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import { useCustomInsets } from '@/foundation/sizing';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

/** A sheet never covers more of the screen, so that it is seen to be a sheet. */
const TALLEST = 0.93;

/**
 * How much of a sheet can show, and how far the keyboard lifts it. A low sheet rises whole; a tall one keeps its top
 * edge and gets shorter.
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
      // Hosts reckon the height once. A sheet that fills its window goes on filling it when the window turns.
      filling: last.width || Math.abs(height - tallestIn(layout.height)) > 2 ? last.filling : height,
    }));

  // Some phones' windows shrink for the keyboard by themselves. Any other change of height is there to stay.
  const lost = isPhoneApp && shownKeyboard ? layer.highest - layer.now : 0;
  /** Unknown before the first layout. */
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
