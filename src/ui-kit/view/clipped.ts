import { type ViewStyle } from 'react-native';
import { isPhoneApp } from '@/platform/device';

/**
 * Hides everything outside, such as pages that slide. If something in a box with hidden overflow takes the
 * focus, a browser scrolls the box, and it stays shifted. It can't scroll a clipped one.
 */
export const clipped = { overflow: isPhoneApp ? 'hidden' : 'clip' } as ViewStyle;
