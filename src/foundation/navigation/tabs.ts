import { height } from '@/foundation/sizing/scale';
import { isIos } from '@/platform/device';

/** The bottom tabs: each label is the tab's route name, the key of its text and the key of its icon. */
export const TabsLabel = {
  HOME: 'home',
  APPOINTMENTS: 'appointments',
  COMMUNITY: 'community',
  PROGRAMS: 'programs',
  MENU: 'menu',
} as const;

export type TabLabel = (typeof TabsLabel)[keyof typeof TabsLabel];

const BOTTOM_BAR_HEIGHT = isIos ? 90 : 80;
const ICON = 24;

/** What overlays above the tab bar leave free for it. Its icons keep their size on small phones. */
export const aboveBottomBar = height(BOTTOM_BAR_HEIGHT - ICON) + ICON;
