import {
  blue,
  box,
  bubble,
  calendar,
  circle,
  clockHands,
  gray,
  outline,
  page,
  person,
  question,
  ring,
  star,
} from '@/ui-kit/icons/draw';

const fact = (drawing: string) => outline(drawing, { color: gray });

export const calendarDateIcon = fact(calendar);
export const calendarTimeIcon = fact(`${ring}${clockHands}`);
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
export const requestIcon = fact(`${page}M12 17.25v-6M9.25 13.5L12 11l2.75 2.5`);

export const chatIconSVG = outline(`${bubble}M7.5 8.75h9M7.5 12.75h5.5`);
export const starIcon = outline(star);
export const prescriptionIcon = outline(`${page}M8.5 12.5h7M8.5 16.25h4.5`);
export const recommendationIcon = outline(`${page}M12 11v6M9 14h6`);
export const calendarIcon = outline(`${calendar}M12 12.75v5M9.5 15.25h5`);

export const programIcon = outline(
  'M12 6.6C10.4 5.2 8 4.5 5 4.5c-.8 0-1.5.6-1.5 1.5v10.7c0 .8.7 1.5 1.5 1.5 3 0 5.4.6 7 1.8 1.6-1.2 4-1.8 7-1.8.8 0 1.5-.7 1.5-1.5V6c0-.9-.7-1.5-1.5-1.5-3 0-5.4.7-7 2.1zM12 6.6V20',
  { color: blue },
);
/** On the disc of a session without a consultant. */
export const unknownIcon = outline(question(12, 9.2, 3), { color: '#FFFFFF', weight: 2 });
