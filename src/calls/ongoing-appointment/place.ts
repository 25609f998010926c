import { aboveBottomBar } from '@/foundation/navigation/tabs';
import { height } from '@/foundation/sizing';

/** In design units, above what the phone keeps for itself: clear of the buttons that stand at the end of a screen. */
const above: [number, string[]][] = [
  [160, ['consultants-filter-screen']],
  [152, ['booking-success-screen', 'consultant-profile', 'done-successfully', 'share-with-community']],
  [120, ['giftedFromHalvio']],
  [128, ['payment-screen', 'halvioPlus', 'halvio-plus-details', 'ZiriduTestScreen']],
  [100, ['program-details']],
  [96, ['instant-consultants-screen', 'mettingdetails', 'course-details', 'insurance-list-screen']],
  [
    88,
    [
      'new-consultants-screen',
      'toMyGAD',
      'to-nrs',
      'nrs-result',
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
      'post-details-screen',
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
  ].map((name) => [name, -200] as const),
  ['display-video', -1000],
]);

/** Tabs that have a button or a player of their own above the bar. */
const fullTabs = [1, 2, 3];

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

/** How far above the lower edge the card lies on a screen. `track` is the height of what shows a track there. */
export function bottomOn({ name: route, tab, isJoinedProgram }: Place, inset: number, track = 0): number {
  const shown = !route || withTrack.includes(route) ? track : 0;
  if (!route || route === 'home-bottom-tabs') {
    return aboveBottomBar(inset) + height(fullTabs.includes(tab ?? 0) ? 88 : 8) + shown;
  }
  const out = hidden.get(route);
  if (out) return height(out);
  const hasNoBar = isJoinedProgram && route === 'program-details';
  return height((hasNoBar ? undefined : places.get(route)) ?? 8) + inset + shown;
}
