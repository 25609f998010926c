import { outline } from '@/ui-kit/icons/draw';

// A card, and in front of its lower corner the shield of what is covered.
const card = 'M21.25 9.5V7.75a3 3 0 0 0-3-3H5.75a3 3 0 0 0-3 3v7.5a3 3 0 0 0 3 3h5.5M2.75 9h18.5';
const shield =
  'M17.5 11.75c1.1.75 2.35 1.2 3.75 1.3v2.95c0 2.35-1.45 4.15-3.75 5.25-2.3-1.1-3.75-2.9-3.75-5.25v-2.95c1.4-.1 2.65-.55 3.75-1.3z';

export const allIcon = outline(`${card}${shield}`);
export const onlyIcon = outline(`${card}${shield}M15.9 16.4l1.2 1.2 2-2.2M6 14.25h4`);
