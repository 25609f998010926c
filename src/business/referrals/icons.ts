import { blue, box, circle, outline, picture } from '@/ui-kit/icons/draw';
import { calendar, newPerson } from '@/ui-kit/icons/shapes';

export const signUpIcon = outline(newPerson, { color: blue });
export const bookIcon = outline(
  `${calendar}M7 13.25l1 1 1.75-1.75M12.5 13.5H17M7 17.25l1 1 1.75-1.75M12.5 17.5H17`,
  {
    color: blue,
  },
);
export const medalIcon = outline(
  `${circle(12, 15, 6.25)}M9 9.5L6.25 2.75M15 9.5l2.75-6.75M10.25 2.75L12 7M13.75 2.75L12 7M10 15l1.5 1.5 2.75-3`,
  { color: blue },
);

/** An envelope with a heart, on its way to a friend. */
export const invitationPicture = picture(
  56,
  48,
  `<circle cx="28" cy="24" r="23" fill="#FFFFFF"/><circle cx="4" cy="12" r="2" fill="#FFCDB2"/><circle cx="52" cy="38" r="2.5" fill="#A9E5C4"/><path fill="#C4D0FC" d="${box(12, 15, 32, 22, 4)}"/><path fill="#486DF6" d="M14 16h28L28 28z"/><path stroke="#0A1326" d="${box(12, 15, 32, 22, 4)}M13.5 17L28 28l14.5-11"/><path fill="#FFCDB2" stroke="#0A1326" d="M28 12.5c-1.2-2.4-5.4-2-5.4 1.2 0 2.9 3.4 4.9 5.4 6.3 2-1.4 5.4-3.4 5.4-6.3 0-3.2-4.2-3.6-5.4-1.2z"/>`,
);

/** Stands in a lower left corner. */
export const leaves = picture(
  210,
  140,
  `<path fill="#E9EDFE" d="M0 140V62c34-6 62 14 70 44 22-16 56-10 74 12 8 9 12 16 14 22z"/><path fill="#C4D0FC" d="M10 140c-2-26 10-44 32-50 6 22-6 42-32 50zM50 140c2-18 16-30 36-30 0 18-14 30-36 30z"/><circle cx="118" cy="84" r="4" fill="#FFCDB2"/><circle cx="26" cy="40" r="5" fill="#A9E5C4"/>`,
);

/** Two people side by side, with room for words beside them. */
export const change_some_one_life_full = picture(
  369,
  139,
  `<path fill="#E9EDFE" d="M0 0h369v139H0z"/><circle cx="318" cy="120" r="74" fill="#C4D0FC"/><path fill="#486DF6" d="M262 139c0-26 12-42 30-42s30 16 30 42z"/><circle cx="292" cy="78" r="15" fill="#FFCDB2"/><path fill="#0A1326" d="M276 78c-2-14 6-22 17-22 10 0 17 7 15 18-8 0-16-3-20-8-3 6-7 10-12 12z"/><path fill="#13C16D" d="M306 139c0-24 11-38 27-38s27 14 27 38z"/><circle cx="333" cy="84" r="14" fill="#FFDCC8"/><path fill="#0A1326" d="M319 82c0-12 6-18 15-18s15 7 13 17c-8 1-15-3-19-7-2 4-5 7-9 8z"/><path fill="#FFCDB2" d="M312 40c-3-6-13-5-13 3 0 7 8 12 13 15 5-3 13-8 13-15 0-8-10-9-13-3z"/><path stroke="#91A7FA" stroke-width="3" d="M24 139c0-20 6-34 20-42M44 97c-12-2-20-10-20-22 12 2 20 10 20 22zM34 117c10-8 22-8 30 0-10 8-22 8-30 0z"/>`,
);
