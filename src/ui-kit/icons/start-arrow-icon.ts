import { outline } from '@/ui-kit/icons/draw';

/** A small arrow to the left, for the buttons of banners. The screen turns it for English. */
export const startArrowIcon = (color: string) =>
  outline('M13 6.5H1M6 1.5l-5 5 5 5', { color, size: 14, grid: 14 });
