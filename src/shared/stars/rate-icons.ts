import { ink, picture } from '@/ui-kit/icons/draw';
import { star } from '@/ui-kit/icons/shapes';

const face = (colour: string, mouth: string) =>
  picture(
    48,
    48,
    `<circle cx="24" cy="24" r="22" fill="${colour}"/><circle cx="17" cy="20" r="2.25" fill="${ink}"/><circle cx="31" cy="20" r="2.25" fill="${ink}"/><path stroke="${ink}" stroke-width="2.5" ${mouth}/>`,
  );

/** From one star to five. */
export const TerribleRate = face('#FBD5D5', 'd="M15.5 34.5q8.5-9 17 0"');
export const sadRate = face('#FFE2C7', 'd="M16.5 33q7.5-4.5 15 0"');
export const mediumRate = face('#FFF0C2', 'd="M16.5 31.5h15"');
export const GoodRate = face('#DDF3D3', 'd="M16 29.5q8 6.5 16 0"');
export const happyRate = face('#C9F0DB', `fill="${ink}" d="M15.5 28.5h17a8.5 8.5 0 0 1-17 0z"`);

/** It has no colour of its own, and takes that of its place. */
export const starIcon = picture(24, 24, `<path d="${star}"/>`);
