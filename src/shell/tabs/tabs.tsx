import { type ComponentType } from 'react';
import { lazy } from '@/foundation/lazy';
import { type TabLabel, TabsLabel } from '@/foundation/navigation/tabs';
import { HomeTab } from '@/shell/routes';

type Tab = { label: TabLabel; screen: ComponentType; initialParams?: object };

/** The order of the buttons, from the side where reading begins. */
export const tabs: Tab[] = [
  { label: TabsLabel.HOME, screen: HomeTab },
  { label: TabsLabel.APPOINTMENTS, screen: lazy(() => import('@/appointments/list/MyAppointments')) },
  { label: TabsLabel.COMMUNITY, screen: lazy(() => import('@/community/feed/Community')) },
  { label: TabsLabel.PROGRAMS, screen: lazy(() => import('@/programs/catalogue/ProgramsTab')) },
  { label: TabsLabel.MENU, screen: lazy(() => import('@/more/MoreTab')) },
];
