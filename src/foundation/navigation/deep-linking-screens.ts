/** List targets that a deep link leaves in the store for the home and tab screens to open. */
export const DEEP_LINKING_SCREENS = {
  all_tests: 'all_tests',
  all_programs: 'all_programs',
  all_events: 'all_events',
  all_support_events: 'all_support_events',
  all_cources: 'all_cources',
  instance: 'instance',
  all_consultants: 'all_consultants',
  all_community: 'all_community',
} as const;

export type DeepLinkingScreen = keyof typeof DEEP_LINKING_SCREENS;
