import { tall } from '@/foundation/look';
import { aboveBottomBar } from '@/foundation/navigation/tabs';
import { height, width } from '@/foundation/sizing';

/** In design units, above what the phone keeps for itself: clear of the buttons that stand at the end of a screen. */
const above: [number, string[]][] = [
  [160, ['consultants-filter-screen']],
  [152, ['booking-success-screen', 'consultant-profile', 'done-successfully', 'share-with-community']],
  [120, ['giftedFromHalvio']],
  [128, ['halvioPlus', 'halvio-plus-details', 'ZiriduTestScreen']],
  [100, ['program-details']],
  [96, ['instant-consultants-screen', 'course-details', 'insurance-list-screen']],
  [
    88,
    [
      'new-consultants-screen',
      'toMyGAD',
      'to-nrs',
      'article-details',
      'myPHQ',
      'myGAD',
      'myTestResualt',
      'program-consultants',
      'appointment-details',
      'to-patient-questions',
      'patient-questions',
      'patient-goals',
      'help-filtration',
      'program-questions',
      'sessions-flow-b',
      'case-study',
      'my-programs',
      'programs',
      'programs-list',
      'mood-details-screen',
      'mood-history-screen',
      'events',
      'event-survey',
      'courses',
      'groupMentoring',
      'select-avatar',
      'community-updated-name',
      'interested-topics',
      'invite_friend',
      'family-members-screen',
      'coupleTherapy-consultants',
      'therapists',
      'patientQuestions',
      'myFavourite',
      'walletPage',
      'paymentWalletPage',
      'tickets-screen',
      'refund-survey-screen',
      'ChatCancelAppointmentScreen',
      'appointment-survey',
      'select-ziridu-brenche-screen',
      'ziriduMedicalTestPackageDetails',
      'eligibility-screen',
      'insuranceRequestStatus',
      'ChiefComplain',
    ],
  ],
];
const places = new Map(above.flatMap(([points, names]) => names.map((name) => [name, points] as const)));

/** Here the card would lie over the input of a chat, the buttons of a call, the only button of a page, or a film. */
const hidden = new Map([
  ...[
    'chat-screen',
    'incoming-call-screen',
    'call-screen',
    'event-chat',
    'event-meeting',
    'stories-screen',
    'highlights-screen',
    'help-intro',
    'help-intro-tracker',
    'force-update-screen',
  ].map((name) => [name, -200] as const),
  ['display-video', -1000],
]);

/** Tabs that have a button or a player of their own above the bar. */
const fullTabs = [1, 2, 3];
/** A round button follows the window's width, and a bar its height. */
const aboveFullTab = Math.max(height(88), width(64) + height(24));

/**
 * Buttons keep a size that fingers find where all else shrinks with the window. The highest places are above two of them,
 * or above one with words that then take another line.
 */
const grown = (points: number) => (tall.button - height(56)) * (points < 88 ? 0 : points < 128 ? 1 : 2);

export const isOutOfSight = (route: string) => hidden.has(route);

/** Screens at whose lower edge the track of a program shows. */
const withTrack = ['home-bottom-tabs', 'my-programs', 'program-details'];

type Place = {
  name: string;
  tab: number | undefined;
  /** The page of a program then has no price at its end. */
  isJoinedProgram: boolean;
};

export const isOnHome = ({ name, tab }: Place) => !name || (name === 'home-bottom-tabs' && !tab);

/**
 * How far above the lower edge the card lies on a screen. `track` is the height of what shows a track there, `foot` that
 * of what stands at the end of a screen whose words can take more lines.
 */
export function bottomOn(
  { name: route, tab, isJoinedProgram }: Place,
  inset: number,
  track = 0,
  foot = 0,
): number {
  const shown = !route || withTrack.includes(route) ? track : 0;
  if (!route || route === 'home-bottom-tabs') {
    return aboveBottomBar(inset) + (fullTabs.includes(tab ?? 0) ? aboveFullTab : height(8)) + shown;
  }
  const out = hidden.get(route);
  if (out) return height(out);
  if (route === 'payment-screen') return Math.max(height(128), foot + height(40)) + inset;
  if (route === 'nrs-result') return Math.max(height(128) + grown(128), foot + height(40)) + inset;
  if (route === 'mettingdetails') return Math.max(height(96) + grown(96), foot + height(40)) + inset;
  if (route === 'post-details-screen') return Math.max(height(88) + grown(88), foot + height(16)) + inset;
  const hasNoBar = isJoinedProgram && route === 'program-details';
  const points = (hasNoBar ? undefined : places.get(route)) ?? 8;
  return height(points) + grown(points) + inset + shown;
}
