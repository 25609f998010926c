import { useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import { useCustomInsets } from '@/foundation/sizing';
import { isIos } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

/** A sheet never covers more of the screen, so that it is seen to be a sheet. */
const TALLEST = 0.93;

/**
 * How much of a sheet can show, and how far the keyboard lifts it. A low sheet rises whole; a tall one keeps its top
 * edge and gets shorter. On iOS sheets with fields bring a keyboard-avoiding view of their own.
 */
export function useSheetRoom(height: number, avoidsKeyboard: boolean) {
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const shownKeyboard = useKeyboardHeight();
  const keyboard = avoidsKeyboard && !isIos ? shownKeyboard : 0;
  const [layer, setLayer] = useState({ width: 0, now: 0, whole: Infinity });

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setLayer((last) => ({
      width: layout.width,
      now: layout.height,
      whole: layout.width === last.width ? Math.max(last.whole, layout.height) : layout.height,
    }));

  const tallest = layer.whole * TALLEST - ongoingCallHeaderHeight;
  return {
    onLayout,
    /** Unknown before the first layout. */
    layerHeight: Number.isFinite(layer.whole) ? layer.whole : undefined,
    wholeHeight: Math.min(height, tallest),
    visibleHeight: Math.min(height, tallest - keyboard),
    // Some windows shrink for the keyboard by themselves.
    lift: Math.max(0, keyboard - (layer.whole - layer.now)),
  };
}
