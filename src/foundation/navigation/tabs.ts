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

/** What overlays above the tab bar leave free for it, in design units. */
export const BOTTOM_BAR_HEIGHT = isIos ? 90 : 80;
