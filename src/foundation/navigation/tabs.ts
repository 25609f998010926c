import { down } from '@/foundation/look';
import { fontSize, height } from '@/foundation/sizing/scale';

/** The bottom tabs: each label is the tab's route name, the key of its text and the key of its icon. */
export const TabsLabel = {
  HOME: 'home',
  APPOINTMENTS: 'appointments',
  COMMUNITY: 'community',
  PROGRAMS: 'programs',
  MENU: 'menu',
} as const;

export type TabLabel = (typeof TabsLabel)[keyof typeof TabsLabel];

const ICON = 24;
/** The height of the label's line. */
const LINE = 18;

/**
 * What overlays above the tab bar leave free for it, and for the phone's own buttons below it. Its icons keep their size
 * on small phones, and its labels theirs under a browser's zoom.
 */
export const aboveBottomBar = (inset: number) =>
  height(22) + fontSize(LINE) + ICON + Math.max(inset, down.edge);
