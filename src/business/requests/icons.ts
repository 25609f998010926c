import { box, gray, outline } from '@/ui-kit/icons/draw';
import { handset } from '@/ui-kit/icons/shapes';

export const buildingIcon = outline(
  `${box(4.75, 2.75, 10.5, 18.5, 2)}M15.25 9.75h2a2 2 0 0 1 2 2v9.5M2.75 21.25h18.5M8 7h4M8 11h4M8 15h4`,
  { color: gray },
);

export const phoneIcon = outline(handset, { color: gray });
