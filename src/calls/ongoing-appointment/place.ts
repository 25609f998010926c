import { aboveBottomBar } from '@/foundation/navigation/tabs';
import { height } from '@/foundation/sizing';

/** In design units, above what the phone keeps for itself: clear of the buttons that stand at the end of a screen. */
const above: [number, string[]][] = [
  [160, ['consultants-filter-screen']],
  [152, ['booking-success-screen', 'consultant-profile']],
  [120, ['giftedFromHalvio']],
  [128, ['payment-screen']],
  [100, ['program-details']],
  [96, ['instant-consultants-screen', 'mettingdetails']],
  [
    88,
    [
      'new-consultants-screen',
      'toMyGAD',
      'myPHQ',
      'myGAD',
      'myTestResualt',
      'program-consultants',
      'appointment-details',
      'to-patient-questions',
      'patient-questions',
      'patient-goals',
      'help-filtration',
      'sessions-flow-b',
      'case-study',
      'my-programs',
      'mood-details-screen',
      'mood-history-screen',
      'events',
      'post-details-screen',
      'invite_friend',
      'coupleTherapy-consultants',
      'therapists',
      'patientQuestions',
      'myFavourite',
      'walletPage',
      'paymentWalletPage',
      'HelpCenter',
      'ChatCancelAppointmentScreen',
      'appointment-survey',
      'done-successfully',
    ],
  ],
];
const places = new Map(above.flatMap(([points, names]) => names.map((name) => [name, points] as const)));

/** Here the card would lie over the input of a chat, the buttons of a call or a film. */
const hidden = new Map([
  ...[
    'chat-screen',
    'incoming-call-screen',
    'call-screen',
    'event-chat',
    'event-meeting',
    'stories-screen',
    'highlights-screen',
  ].map((name) => [name, -200] as const),
  ['display-video', -1000],
]);

/** Tabs that have a button or a player of their own above the bar. */
const fullTabs = [1, 2, 3];

export const isOutOfSight = (route: string) => hidden.has(route);

/** How far above the lower edge the card lies on a screen. */
export function bottomOn(route: string, tab: number | undefined, inset: number): number {
  if (!route || route === 'home-bottom-tabs') {
    return aboveBottomBar + height(fullTabs.includes(tab ?? 0) ? 88 : 8);
  }
  const out = hidden.get(route);
  return out ? height(out) : height(places.get(route) ?? 8) + inset;
}
