import { type ComponentType } from 'react';
import { lazy } from '@/foundation/lazy';
import { type DeepLinkingScreen } from '@/foundation/navigation/deep-linking-screens';
import { strings } from '@/foundation/strings';
import { type HomeSectionProps } from '@/shared/home-section';

interface HomeSection {
  text: () => string;
  /** Statistics know it by this. */
  name: string;
  link?: DeepLinkingScreen;
  /** The sessions, which the home opens with, are drawn by the home itself. */
  Section?: ComponentType<HomeSectionProps>;
}

/** What the home can show, in the order of its bar. */
export const homeSections = [
  { text: () => strings.theSessions, name: 'Consultations' },
  {
    text: () => strings.measures,
    name: 'Measures',
    link: 'all_tests',
    Section: lazy(() => import('@/assessments/home/MeasuresOnHome')),
  },
  {
    text: () => strings.programs,
    name: 'Programs',
    link: 'all_programs',
    Section: lazy(() => import('@/programs/home/ProgramsSection')),
  },
  {
    text: () => strings.supportGroups,
    name: 'Support Groups',
    link: 'all_support_events',
    Section: lazy(() => import('@/events-courses/home/GroupMentoringSection')),
  },
  {
    text: () => strings.recordedCourses,
    name: 'Courses',
    link: 'all_cources',
    Section: lazy(() => import('@/events-courses/home/CoursesSection')),
  },
  {
    text: () => strings.events,
    name: 'Events',
    link: 'all_events',
    Section: lazy(() => import('@/events-courses/home/EventsSection')),
  },
] as const satisfies HomeSection[];

export type HomeSectionIndex = 0 | 1 | 2 | 3 | 4 | 5;

export const MEASURES: HomeSectionIndex = 1;

/** The section that a link to a whole list means. */
export const sectionOfLink = (target: string) =>
  homeSections.findIndex((section) => 'link' in section && section.link === target) as HomeSectionIndex | -1;
