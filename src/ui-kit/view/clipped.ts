import { type ViewStyle } from 'react-native';
import { isPhoneApp } from '@/platform/device';

/**
 * Hides what lies outside, such as pages that slide. A browser scrolls a box with hidden overflow when something in
 * it takes the focus, and leaves it shifted for good; it can't scroll a clipped one.
 */
export const clipped = { overflow: isPhoneApp ? 'hidden' : 'clip' } as ViewStyle;
