import { act, fireEvent, screen } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { resetAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { MoreWays } from './MoreWays';
import { NewInviteFriendHomeBanner } from './NewInviteFriendHomeBanner';
import { TivraFloatingComponentWrapper } from './TivraFloatingComponent';

const service = signedInService();
const signInAs = async (who?: 'fresh' | 'member') => {
  const session = who && (await service.session(who));
  act(() => void store.dispatch(session ? { type: 'auth-user', payload: session } : { type: 'auth-reset' }));
};
const open = (Home: React.ComponentType) => openScreens({ home: Home });
const settings = (body: object) => service.fail({ path: 'api/app-settings', status: 200, body });

beforeEach(() => {
  store.dispatch(resetAppointmentTag());
});

test.each([
  ['a patient who has never booked', 'fresh', true],
  ['one who has', 'member', false],
  ['a guest, of whom nobody knows', undefined, false],
] as const)('the free session is for %s', async (_who, who, isOffered) => {
  await signInAs(who);
  open(MoreWays);
  await screen.findByRole('button', { name: /^Couples/ });
  expect(Boolean(screen.queryByRole('button', { name: /free/ }))).toBe(isOffered);
});

test.each([
  ['Couples', 'coupleTherapy-consultants', 'COUPLE_THERAPY'],
  ['Your first session', 'program-consultants', 'FREE_INSTANT'],
  ['Not sure', 'help-filtration', null],
])('%s leads on, and checkout knows what is booked', async (name, route, appointmentTag) => {
  await signInAs('fresh');
  open(MoreWays);
  const way = await screen.findByRole('button', { name: new RegExp(`^${name}`) });
  await act(async () => void fireEvent.click(way));
  expect(navigationRef.getCurrentRoute()?.name).toBe(route);
  expect(store.getState().appointmentTag).toEqual({ appointmentTag });
});

test('the invitation has the server’s words, or our own where the language has none', async () => {
  await settings({ showReferralBanner: true, referralBannerText: { ar: 'ادعُ صديقًا', en: '' } });
  open(NewInviteFriendHomeBanner);
  await screen.findByText('Invite friends. Earn rewards. Change lives.');
});

test('members find the breathing app behind the edge, and keyboards reach its button once it is open', async () => {
  await signInAs('member');
  open(TivraFloatingComponentWrapper);
  const leaves = await screen.findByRole('button', { name: /^Tivra/ });
  expect(screen.queryByRole('button', { name: 'Get the app' })).toBeNull();
  await act(async () => void fireEvent.click(leaves));
  screen.getByRole('button', { name: 'Get the app' });
});
