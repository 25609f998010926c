import {
  bell,
  bin,
  blue,
  bubble,
  dot,
  gray,
  magnifier,
  outline,
  question,
  red,
  ring,
  shareTray,
  star,
} from './draw';

const face = `${dot(9, 9.75)}${dot(15, 9.75)}M8 14.25a4.75 4.75 0 0 0 8 0`;

export const avatarCommunitySvg = outline(`${ring}${face}`);
export const searchCommunitySvg = outline(magnifier);
export const thinkCommunitySvg = outline(`${bubble}${question(12, 8.75, 1.9)}`);
/** Stands where the chosen emoji will be. */
export const noEmoji = outline(`${ring}${face}`, { color: gray });
export const ratesIcon = outline(`${ring}${face}`, { color: blue });
export const sharePost = outline(shareTray);
export const blackShareIcon = outline(shareTray);
export const hidePost = outline(
  'M2.75 9.25C4.6 12.7 8 14.75 12 14.75s7.4-2.05 9.25-5.5M12 14.75V18M6.25 13.15L4.5 16M17.75 13.15L19.5 16',
);
export const deleteIcon = outline(bin, { color: red });
export const notificationItemIcon = outline(bell);
export const interestedItemIcon = outline(star);
