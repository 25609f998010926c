import { blue, box, circle, gray, outline, question } from '@/ui-kit/icons/draw';
import {
  book,
  medicalPage,
  newDate,
  person,
  sentPage,
  star,
  wallet,
  writtenBubble,
  writtenPage,
} from '@/ui-kit/icons/shapes';

const fact = (drawing: string) => outline(drawing, { color: gray });

export {
  birthDateIcon as calendarDateIcon,
  timeEventIcon as calendarTimeIcon,
} from '@/ui-kit/icons/schedule';
/** Sand that runs. */
export const durationIcon = fact(
  'M6.25 2.75h11.5M6.25 21.25h11.5M7.75 2.75v3.1c0 1.1.5 2.1 1.4 2.8L12 10.9l2.85-2.25a3.5 3.5 0 0 0 1.4-2.8v-3.1M7.75 21.25v-3.1c0-1.1.5-2.1 1.4-2.8L12 13.1l2.85 2.25a3.5 3.5 0 0 1 1.4 2.8v3.1',
);
export const locationIcon = fact(
  `M12 21.25c4.5-3.9 7-7.35 7-10.75a7 7 0 0 0-14 0c0 3.4 2.5 6.85 7 10.75z${circle(12, 10.25, 2.5)}`,
);
export const packageIcon = fact(`${box(3.25, 7.75, 17.5, 13.5, 3)}M6.5 4.75h11M3.25 12h17.5M10 15.75h4`);
export const categoryIcon = fact('M13 2.75L4.75 13.5h6.5L10.5 21.25 19.25 10h-6.5z');
export const UserSVGIcon = fact(person);
/** Something that still has to be sent. */
export const requestIcon = fact(sentPage);
export const paymentIcon = fact(wallet);

export const chatIconSVG = outline(writtenBubble);
export const starIcon = outline(star);
export const prescriptionIcon = outline(writtenPage);
export const recommendationIcon = outline(medicalPage);
export const calendarIcon = outline(newDate);

export const programIcon = outline(book, { color: blue });
/** On the disc of a session without a consultant. */
export const unknownIcon = outline(question(12, 9.2, 3), { color: '#FFFFFF', weight: 2 });
