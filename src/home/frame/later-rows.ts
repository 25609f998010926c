import { lazy } from '@/foundation/lazy';

/** Rows that lie further down in every layout of the home. */

export const PrivacyCircles2 = lazy(async () => ({
  default: (await import('../figures/PrivacyCircles2')).PrivacyCircles2,
}));
export const TestsSection = lazy(async () => ({
  default: (await import('../rows/TestsSection')).TestsSection,
}));
export const ProgramsHorizontalList = lazy(async () => ({
  default: (await import('../rows/ProgramsHorizontalList')).ProgramsHorizontalList,
}));
export const CoursesHorizontalList = lazy(async () => ({
  default: (await import('../rows/CoursesHorizontalList')).CoursesHorizontalList,
}));
export const EventsHorizontalList = lazy(async () => ({
  default: (await import('../rows/EventsHorizontalList')).EventsHorizontalList,
}));
export const HomeBanner = lazy(async () => ({ default: (await import('../rows/HomeBanner')).HomeBanner }));
