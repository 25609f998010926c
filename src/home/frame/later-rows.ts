import { lazy } from '@/foundation/lazy';

/** Rows that lie further down in every layout of the home. */

export const PrivacyCircles2 = lazy(async () => ({
  default: (await import('../figures/PrivacyCircles2')).PrivacyCircles2,
}));
export const TestsSection = lazy(async () => ({
  default: (await import('../rows/TestsSection')).TestsSection,
}));
export const ProgramsList = lazy(async () => ({
  default: (await import('../rows/ProgramsList')).ProgramsList,
}));
export const CoursesHorizontalList = lazy(async () => ({
  default: (await import('../rows/CoursesHorizontalList')).CoursesHorizontalList,
}));
export const EventsList = lazy(async () => ({ default: (await import('../rows/EventsList')).EventsList }));
export const HomeBanner = lazy(async () => ({ default: (await import('../rows/HomeBanner')).HomeBanner }));
