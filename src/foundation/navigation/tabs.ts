/** The bottom tabs: each label is the tab's route name, the key of its text and the key of its icon. */
export const TabsLabel = {
  HOME: 'home',
  APPOINTMENTS: 'appointments',
  COMMUNITY: 'community',
  PROGRAMS: 'programs',
  MENU: 'menu',
} as const;

export type TabLabel = (typeof TabsLabel)[keyof typeof TabsLabel];
