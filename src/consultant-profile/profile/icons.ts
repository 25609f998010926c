import { blue, gray, outline, picture, ring, shield } from '@/ui-kit/icons/draw';

const info = `${ring}M12 11.25v5.5M11.8 7.75h.4M12 7.55v.4`;

export const grayInfoIcon = outline(info, { color: gray });
export const blueInfoIcon = outline(info, { color: blue });
/** Stands for a licence to practise. */
export const schsIcon = picture(
  24,
  24,
  `<path fill="#0CA783" d="${shield}"/><path stroke="#FFFFFF" d="M8.5 12l2.5 2.5 4.5-5"/>`,
);
export const playFilmIcon = picture(
  56,
  56,
  '<circle cx="28" cy="28" r="28" fill="#FFFFFF" fill-opacity="0.4"/><path fill="#FFFFFF" d="M23 19.6a1.5 1.5 0 0 1 2.3-1.27l12.6 8.4a1.5 1.5 0 0 1 0 2.54l-12.6 8.4A1.5 1.5 0 0 1 23 36.4z"/>',
);
