/*
 * Ties the route names of the consultant screens to their parameters and to the screens
 * themselves. Each screen sits behind a dynamic import, so its module is not loaded along with
 * this table.
 */
import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type OpenedList } from '@/shared/opened-list';

/**
 * `undefined` in a union lets a screen be opened without parameters, as the search bar does with
 * the filter screen.
 */
export type ConsultantsRoutes = {
  'new-consultants-screen': OpenedList | undefined;
  'coupleTherapy-consultants': undefined;
  therapists: undefined;
  /** With `AllowBack` it lies over the list that it narrows. */
  'consultants-filter-screen': (OpenedList & { AllowBack?: unknown }) | undefined;
};

export const consultantsScreens = defineScreens<ConsultantsRoutes>({
  'new-consultants-screen': lazy(() => import('./ConsultantsScreen')),
  'coupleTherapy-consultants': lazy(() => import('./CoupleTherapyScreen')),
  therapists: lazy(() => import('./ConsultantsSearchScreen')),
  'consultants-filter-screen': lazy(() => import('@/matching/filter/ConsultantsFilterScreen')),
});
