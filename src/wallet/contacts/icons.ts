import { blue, circle, outline } from '@/ui-kit/icons/draw';
import { page } from '@/ui-kit/icons/shapes';

/** Head and shoulders, cut off by the circle that it stands in. */
export const contactPersonIcon = outline(`${circle(12, 9.5, 3.5)}M4.75 21a7.25 6 0 0 1 14.5 0`, {
  color: '#FFFFFF',
});

export const contactsModalIcon = outline(`${page}${circle(12, 12.25, 1.75)}M8.5 18a3.5 2.75 0 0 1 7 0`, {
  color: blue,
});
