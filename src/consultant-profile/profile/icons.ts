import { blue, gray, information, outline, picture, shield } from '@/ui-kit/icons/draw';

export const grayInfoIcon = outline(information, { color: gray });
export const blueInfoIcon = outline(information, { color: blue });
/** Stands for a licence to practise. */
export const schsIcon = picture(
  24,
  24,
  `<path fill="#0CA783" d="${shield}"/><path stroke="#FFFFFF" d="M8.5 12l2.5 2.5 4.5-5"/>`,
);
export { lightPlayIcon as playFilmIcon } from '@/shared/program-card/icons';
