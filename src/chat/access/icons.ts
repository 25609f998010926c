import { blue, box, outline } from '@/ui-kit/icons/draw';
import { bubble } from '@/ui-kit/icons/shapes';

export const lockInBubbleIcon = outline(
  `${bubble}${box(8.75, 10, 6.5, 4.75, 1.25)}M10 10V8.75a2 2 0 0 1 4 0V10`,
  { color: blue },
);
