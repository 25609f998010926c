import { type ViewStyle } from 'react-native';
import { type AnimatedStyle } from 'react-native-reanimated';

/** How far the header is moved down from the place where the browser holds it. */
export const pinnedShift = (offset: number, collapsed: number, height: number) =>
  Math.max(0, Math.min(offset, height) - Math.max(0, collapsed));

/**
 * Browsers scroll a moment before a script hears of it. So the browser itself holds the header, just out of
 * sight above the list, and the script only brings it back.
 */
export function useHeldHeader(height: number, style: AnimatedStyle<ViewStyle>) {
  const frame = { position: 'sticky', top: -height, zIndex: 1 } as unknown as ViewStyle;
  return { style, list: { ListHeaderComponentStyle: frame } };
}
