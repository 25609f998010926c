import { type DeepLinkingScreen } from '@/foundation/navigation/deep-linking-screens';
import { strings } from '@/foundation/strings';

/** What the home can show, in the order of its bar. Statistics know them by their English names. */
export const homeSections = [
  { text: () => strings.theSessions, name: 'Consultations' },
  { text: () => strings.measures, name: 'Measures', link: 'all_tests' },
  { text: () => strings.programs, name: 'Programs', link: 'all_programs' },
  { text: () => strings.supportGroups, name: 'Support Groups', link: 'all_support_events' },
  { text: () => strings.recordedCourses, name: 'Courses', link: 'all_cources' },
  { text: () => strings.events, name: 'Events', link: 'all_events' },
] as const satisfies { text: () => string; name: string; link?: DeepLinkingScreen }[];

export type HomeSectionIndex = 0 | 1 | 2 | 3 | 4 | 5;

export const MEASURES: HomeSectionIndex = 1;

/** The section that a link to a whole list means. */
export const sectionOfLink = (target: string) =>
  homeSections.findIndex((section) => 'link' in section && section.link === target) as HomeSectionIndex | -1;
