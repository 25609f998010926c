import { alert, blue, box, circle, dot, gray, information, ink, outline, red } from '@/ui-kit/icons/draw';
import { camera, person, plus, wallet } from '@/ui-kit/icons/shapes';

export * from './brands';

const card = box(2.25, 4.25, 19.5, 15.5, 3);
const stethoscope = `M5 3.5H4a1.25 1.25 0 0 0-1.25 1.25V8a4.75 4.75 0 0 0 9.5 0V4.75A1.25 1.25 0 0 0 11 3.5h-1M7.5 12.75v2.75a5 5 0 0 0 10 0v-2${circle(17.5, 11, 2.5)}`;

export const alertIcon = outline(information, { color: blue, size: 20 });
export const errorIcon = outline(alert, { color: red });

/** Any way to pay. */
export const paymentIcon = outline(`${card}M2.25 9.5h19.5M14.5 15.25h3.5M6 15.25h4`, { color: blue });
export const cardIcon = `<svg width="24" height="24" viewBox="0 0 24 24"><path fill="${ink}" fill-rule="evenodd" d="M5.25 4h13.5A3.25 3.25 0 0 1 22 7.25v9.5A3.25 3.25 0 0 1 18.75 20H5.25A3.25 3.25 0 0 1 2 16.75v-9.5A3.25 3.25 0 0 1 5.25 4zM3.5 11v5.75c0 .97.78 1.75 1.75 1.75h13.5c.97 0 1.75-.78 1.75-1.75V11zM14.75 14.5h2.75a.75.75 0 0 1 0 1.5h-2.75a.75.75 0 0 1 0-1.5z"/></svg>`;
export const walletIcon = outline(wallet, { size: 26 });
export const couponIcon = outline(
  `M4.75 5h14.5a2 2 0 0 1 2 2v2.5a2.5 2.5 0 0 0 0 5V17a2 2 0 0 1-2 2H4.75a2 2 0 0 1-2-2v-2.5a2.5 2.5 0 0 0 0-5V7a2 2 0 0 1 2-2zM14.5 9.25l-5 5.5${dot(9.5, 9.5)}${dot(14.5, 14.5)}`,
);

// The next ones stand in the rows of what is bought.
export {
  birthDateIcon as dateIcon,
  milestonesProgramIcon as milestonesIcon,
  sessionProgramIcon as counselingTypeIcon,
  timeEventIcon as timeIcon,
} from '@/ui-kit/icons/schedule';
export const doctorsIcon = outline(stethoscope, { color: gray });
export const durationIcon = outline(
  'M7 2.75h10M7 21.25h10M8 2.75c0 5 8 6 8 9.25s-8 4.25-8 9.25M16 2.75c0 5-8 6-8 9.25s8 4.25 8 9.25',
  {
    color: gray,
  },
);
/** @deprecated Nothing uses it; take `addPostIcon`. */
export const plusIcon = outline(plus);
export const sessionsCountIcon = outline(
  `${box(2.75, 7.25, 14, 14, 3)}M7.25 4.75v-.5a1.5 1.5 0 0 1 1.5-1.5h10a2.5 2.5 0 0 1 2.5 2.5v10a1.5 1.5 0 0 1-1.5 1.5h-.5`,
  {
    color: gray,
  },
);
export const therapistsIcon = outline(person, { color: gray });
export const vidoeIcon = outline(camera, { color: gray });
