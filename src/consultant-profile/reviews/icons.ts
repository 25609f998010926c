import { dot, ink, outline, ring } from '@/ui-kit/icons/draw';

const face = (eyesAndMouth: string) => (color: string) => outline(`${ring}${eyesAndMouth}`, { color });

export const goodReviewIcon = face('M8.75 8.5v1.5M15.25 8.5v1.5M7.75 13.75a4.6 4.6 0 0 0 8.5 0');
export const nuetralReviewIcon = face('M8.75 8.5v1.5M15.25 8.5v1.5M8.25 14.75q3.75 1.1 7.5 0');
export const badReviewIcon = face(`${dot(8.75, 9.25)}${dot(15.25, 9.25)}M8.25 15.25h7.5`);

export const likeIcon = outline(
  'M7.25 10.75v9.5H5a1.75 1.75 0 0 1-1.75-1.75v-6A1.75 1.75 0 0 1 5 10.75zl3.6-7.1a.75.75 0 0 1 .67-.4 2.73 2.73 0 0 1 2.73 2.73v3.27h4.1a2.25 2.25 0 0 1 2.22 2.62l-1.1 6.5a2.25 2.25 0 0 1-2.22 1.88H7.25',
  { color: ink },
);
