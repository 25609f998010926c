import { blue, circle, picture } from '@/ui-kit/icons/draw';
import { heart, star } from '@/ui-kit/icons/shapes';

export const goldStarIcon = picture(24, 24, `<path fill="#FFB600" d="${star}"/>`);
export const grayStarIcon = picture(24, 24, `<path fill="#7B8292" d="${star}"/>`);
/** The service's own people, who answer reviews. */
export const halvioTeamIcon = picture(
  32,
  32,
  `<path fill="#E9EDFE" d="${circle(16, 16, 16)}"/><path stroke="${blue}" d="${heart(16, 16.5, 0.8)}"/>`,
);
