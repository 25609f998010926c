/*
 * Builds the viewer's white icons from path data.
 */
import { outline } from '@/ui-kit/icons/draw';
import { shareTray } from '@/ui-kit/icons/shapes';

const white = { color: '#FFFFFF' };
/**
 * Shared by the sound and mute icons, so the speaker stays in place when one replaces the other.
 */
const speaker =
  'M11.5 4.6v14.8a.9.9 0 0 1-1.47.7L6.1 16.75H4.25a1.5 1.5 0 0 1-1.5-1.5v-6.5a1.5 1.5 0 0 1 1.5-1.5H6.1l3.93-3.35a.9.9 0 0 1 1.47.7z';

export const shareStoryIcon = outline(shareTray, white);
export const soundIcon = outline(
  `${speaker}M15 9a4.25 4.25 0 0 1 0 6M17.75 6.25a8.1 8.1 0 0 1 0 11.5`,
  white,
);
export const muteIcon = outline(`${speaker}M15.5 9.5l5 5M20.5 9.5l-5 5`, white);
export const closeStoryIcon = outline('M5.5 5.5l13 13M18.5 5.5l-13 13', white);
