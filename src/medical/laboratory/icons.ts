import { blue, circle, outline } from '@/ui-kit/icons/draw';
import { flask } from '@/ui-kit/icons/shapes';

export const deliveryVanIcon = outline(
  `M5.1 17.25H2.75V6.5h10.5v10.75H8.9M13.25 9.75h3.6l4.4 3.9v3.6h-2.35M15.1 17.25h-1.85${circle(7, 17.5, 1.9)}${circle(17, 17.5, 1.9)}`,
  { color: blue },
);

/** A test tube, for what a consultant asks for. */
export const prescribedTestsIcon = outline(flask, { color: '#FEB603' });
