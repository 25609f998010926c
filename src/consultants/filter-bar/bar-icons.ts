import { ink, outline, upAndDown } from '@/ui-kit/icons/draw';

const small = { color: ink, size: 16, weight: 1.75 };

export const slidersIcon = outline(
  'M3 7.5h9.5M18 7.5h3M15.25 4.75a2.75 2.75 0 1 0 0 5.5 2.75 2.75 0 0 0 0-5.5zM21 16.5h-9.5M6 16.5H3M8.75 13.75a2.75 2.75 0 1 0 0 5.5 2.75 2.75 0 0 0 0-5.5z',
  small,
);
export const arrowsIcon = outline(upAndDown, small);
export const insuranceIcon = outline(
  'M5.75 4.75h12.5a3 3 0 0 1 3 3v8.5a3 3 0 0 1-3 3H5.75a3 3 0 0 1-3-3v-8.5a3 3 0 0 1 3-3zM12 8.75v6.5M8.75 12h6.5',
  small,
);
