/*
 * Builds two outline icons for list rows as SVG strings: a gray copy sign and a bell in the
 * default ink.
 */
import { gray, outline } from './draw';
import { bell } from './shapes';

/** Two sheets, one over the other. */
export const copyIcon = outline(
  'M8.25 8.25V6A2.75 2.75 0 0 1 11 3.25h7A2.75 2.75 0 0 1 20.75 6v7A2.75 2.75 0 0 1 18 15.75h-2.25M6 8.25h7A2.75 2.75 0 0 1 15.75 11v7A2.75 2.75 0 0 1 13 20.75H6A2.75 2.75 0 0 1 3.25 18v-7A2.75 2.75 0 0 1 6 8.25z',
  { color: gray },
);
export const notificationsIcon = outline(bell);
