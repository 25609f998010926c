import { type ViewStyle } from 'react-native';

/**
 * Browsers scroll a moment before a script hears of it. So the browser itself holds the header, just out of
 * sight above the list, and the script only brings it back.
 */
export const pinnedFrame = (height: number) =>
  ({ position: 'sticky', top: -height, zIndex: 1 }) as unknown as ViewStyle;

/** How far the header is moved down from the place where the browser holds it. */
export const pinnedShift = (offset: number, collapsed: number, height: number) =>
  Math.max(0, Math.min(offset, height) - Math.max(0, collapsed));
