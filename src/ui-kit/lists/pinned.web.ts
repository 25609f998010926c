import { type ViewStyle } from 'react-native';

/**
 * Browsers scroll a moment before a script hears of it. So they hold the header themselves, just out of sight above
 * the list, and only its way back is left to the script.
 */
export const pinnedFrame = (height: number) =>
  ({ position: 'sticky', top: -height, zIndex: 1 }) as unknown as ViewStyle;

/** How far the header is moved down from where the browser holds it. */
export const pinnedShift = (offset: number, collapsed: number, height: number) =>
  Math.max(0, Math.min(offset, height) - Math.max(0, collapsed));
