import { scaleIntro } from '@/assessments';
import { isCallInFront } from '@/calls/held-call';
import { notePatient, patientId } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';
import { DEEP_LINKING_SCREENS, type DeepLinkingScreen } from '@/foundation/navigation/deep-linking-screens';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import {
  setDeepLinkingBusinessEmployeeMagicToken,
  setDeepLinkingClinicId,
  setDeepLinkingPormotion,
  setDeepLinkingScreen,
  setDeepLinkingZiridu,
} from '@/foundation/store/slices/utils';
import { isKey, isToken } from '@/foundation/text';
import { chooseHalvioPlusFlow, getHalvioPlusSubscriptionApi } from '@/server/membership';
import { openGuide } from '@/shared/matching/open-guide';
import { type LinkScreen, openConsultantLink, whenInside } from './consultant-link';
import { deepLink } from './deep-link';

type LinkEntry = {
  path: `ar/${string}/:id`;
  open: (id: string) => unknown;
  /** The link ends with a token, which may have signs that no id has. */
  hasToken?: true;
};

/** Milliseconds. A story needs the home screen behind it, even if its link starts the app. */
const STORY_DELAY = 1000;

/** Notes which list to open. The home and tab screens do that when they are there. */
const orList = (list: DeepLinkingScreen, open?: (id: string) => unknown) => (id: string) =>
  id === 'all' ? store.dispatch(setDeepLinkingScreen(DEEP_LINKING_SCREENS[list])) : open?.(id);

const openProgram = (programId: string) => navigate('program-details', { programId });

const openStory = (type: 'story' | 'highlight') => (storyId: string) =>
  setTimeout(() => navigate('stories-screen', { storyId, type }), STORY_DELAY);

function openTest(id: string) {
  const intro = scaleIntro(id);
  if (intro) navigate('toMyGAD', intro);
  else if (id === 'nrs') navigate('to-nrs');
}

function openAction(id: string) {
  if (id === 'send-gift') navigate('giftedFromHalvio');
  else if (id === 'charge-wallet') navigate('paymentWalletPage');
  else if (id === 'ziridu') store.dispatch(setDeepLinkingZiridu(true));
  else if (id === 'first-time') openGuide();
}

/** Every link of the service: where it leads, and how the id at its end is opened. */
export const linkingConfig = (screen: LinkScreen): Record<string, LinkEntry> => ({
  promotions: { path: 'ar/promotions/:id', open: (id) => store.dispatch(setDeepLinkingPormotion(id)) },
  mettings: { path: 'ar/program/:id', open: openProgram },
  programs: {
    path: 'ar/session/:id',
    open: orList('all_events', (eventId) => navigate('mettingdetails', { eventId })),
  },
  referralKey: {
    path: 'ar/referral/key/:id',
    open: (key) => storage.set('referralKey', key),
    hasToken: true,
  },
  'go-to-halvio-plus': { path: 'ar/halvio-plus/:id', open: (id) => id === 'subscribe' && openPlusLink() },
  'go-to-consultant-profile': { path: 'ar/consultants/:id', open: (id) => openConsultantLink(id, screen) },
  'go-to-program-screen': { path: 'ar/programs/:id', open: orList('all_programs', openProgram) },
  'go-to-course-screen': {
    path: 'ar/courses/:id',
    open: orList('all_cources', (_id) => navigate('course-details', { _id })),
  },
  'go-to-test': { path: 'ar/tests/:id', open: orList('all_tests', openTest) },
  'go-to-all-support-events': { path: 'ar/halvio/support-events/:id', open: orList('all_support_events') },
  'go-to-instance': { path: 'ar/halvio/instance/:id', open: orList('instance') },
  'go-to-all-consultants': { path: 'ar/halvio/consultants/:id', open: orList('all_consultants') },
  'go-to-halvio-community': { path: 'ar/halvio/community/:id', open: orList('all_community') },
  'business-employee-magic': {
    path: 'ar/halvio-business/:id',
    open: (token) => store.dispatch(setDeepLinkingBusinessEmployeeMagicToken(token)),
    hasToken: true,
  },
  actions: { path: 'ar/halvio/:id', open: openAction },
  highlight: { path: 'ar/highlights/:id', open: openStory('highlight') },
  story: { path: 'ar/stories/:id', open: openStory('story') },
  posts: {
    path: 'ar/halvio/post/:id',
    open: (postNumber) =>
      navigate('post-details-screen', { postNumber, sort: { sortBy: 'createdAt', sortType: -1 } }),
  },
  clinic: { path: 'ar/halvio/clinic/:id', open: (id) => store.dispatch(setDeepLinkingClinicId(id)) },
});

/** Opens the membership: its details for members, its landing page for all others who are signed in. */
async function openPlusLink() {
  if (!patientId()) return;
  const isSamePatient = notePatient();
  const mayOpen = () => isSamePatient() && !isCallInFront();
  const usage = await getHalvioPlusSubscriptionApi();
  if (!mayOpen()) return;
  if (usage && !usage.expired) return navigate('halvio-plus-details');
  const halvioPlusFlow = await chooseHalvioPlusFlow();
  if (mayOpen()) navigate('halvioPlus', { halvioPlusFlow });
}

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

/** Runs the entry that the address belongs to, and waits for it. Other addresses do nothing. */
export async function openDeepLink(address: string, entries: Record<string, LinkEntry>) {
  const [, path, last = ''] = deepLink.exec(address) ?? [];
  const entry = Object.values(entries).find((candidate) => candidate.path === `${path}/:id`);
  const id = decoded(last);
  if (!entry || !(entry.hasToken ? isToken(id) : isKey(id))) return;
  // The link of a referral opens no page, so a call doesn't stop it.
  const opensPage = entry !== entries.referralKey;
  if (isCallInFront() && opensPage) return;
  await entry.open(id);
  // Before the sign-in its page only waits to be opened, and a reload has to find the link once more.
  if (opensPage) await whenInside();
}
