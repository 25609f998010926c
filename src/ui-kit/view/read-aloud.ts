import { isIos, isPhoneApp } from '@/platform/device';

/**
 * What screen readers say in place of a picture and a number, such as a sum with its currency. Phones only take the name
 * of a part that is a view of its own, and iPhones only that of an element. On Android an element would be missing from
 * the text of the card around it.
 */
export const readAs = (words: string) =>
  isPhoneApp
    ? ({ 'aria-label': words, collapsable: false, accessible: isIos } as const)
    : ({ 'aria-label': words, role: 'img' } as const);

/** For the number itself: Android would read it once more. */
export const unread = isPhoneApp
  ? ({ importantForAccessibility: 'no-hide-descendants' } as const)
  : undefined;

/**
 * For a label with its sum: one element on phones, read in the order of the code. Android reads neighbours from the left,
 * in Arabic too, so that each sum would seem to belong to the next label.
 */
export const readAsOne = isPhoneApp ? ({ accessible: true, accessibilityRole: 'text' } as const) : undefined;
