import { cleanup, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setIsFirstLogin } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { recorder } from '@/platform/sinks';
import { loginAPI, verifyCode } from '@/server/account';
import { configureAxios } from '@/server/client';
import { signOutOfFirebase } from '@/server/realtime';
import { press, write } from '@/sign-in/testing';
import { renderIn } from '@/ui-kit/testing';
import { localService } from '@local-service/testing';
import { CompleteProfileModal } from './CompleteProfileModal';

const service = localService();
const SWITCH = 'isNextNewUserHaveTourGuide';

beforeEach(async () => {
  await service.reset();
  store.dispatch({ type: 'auth-reset' });
  store.dispatch(setIsFirstLogin(false));
  configureAxios();
  recorder.clear();
});
afterEach(signOutOfFirebase);

/** The number of a new patient is verified. */
async function openProfile() {
  const phone = { mobile: '555555555', countryCode: '966' };
  await loginAPI({
    ...phone,
    authMethod: 'regular',
    userType: 'patient',
    deviceType: 'android',
    language: 'ar',
    sendViaWhatsApp: false,
    deviceId: 'device',
  });
  const { data } = await verifyCode({ ...phone, otp: '1234', userType: 'patient' });
  renderIn('ar', <CompleteProfileModal isActive tempUser={data} />);
  return data;
}

const user = () => store.getState().auth.user?.user;
const signedIn = () => waitFor(() => expect(user()).toBeTruthy());
const hasStopped = () => recorder.calls.some(({ arguments: [name] }) => name === 'complete_profile_stopped');
const tour = () => recorder.calls.find(({ arguments: [name] }) => name === 'home_tour')?.arguments[1];

test('a refused profile signs nobody in, and the next one can be accepted', async () => {
  const { access_token } = await openProfile();
  await write(strings.Name, ' سارة ');
  await write(strings.email, 'noura@example.com ');
  await write(strings.ReferralCode, '  ');
  await press(strings.NewsLetterAndPromotions);
  await press(strings.confirm);
  await screen.findByText('هذا البريد مسجّل لحساب آخر');
  expect(user()).toBeUndefined();

  await write(strings.email, 'sara@example.com');
  await write(strings.ReferralCode, 'NOURA٢٠');
  await press(strings.confirm);
  await signedIn();
  const profile = { name: ' سارة ', email: 'sara@example.com', communicationChannel: ['WHATSAPP'] };
  const [refused, sent] = await service.requests('api/profile/complete');
  expect(refused!.body).toEqual({ ...profile, email: 'noura@example.com' });
  expect(sent).toMatchObject({ headers: { authorization: `Basic ${access_token}` } });
  expect(sent!.body).toEqual({ ...profile, promocode: 'NOURA20', deviceId: expect.any(String) });
  expect(user()).toMatchObject(profile);
  cleanup();
  expect(hasStopped()).toBe(false);
});

test('a patient who closes the page without a profile is counted', async () => {
  await openProfile();
  cleanup();
  expect(hasStopped()).toBe(true);
});

test.each([
  ['on', true, 'FLOW_A', { value: false }],
  ['off', false, 'FLOW_B', { value: true }],
  ['out of reach', true, 'FLOW_B', { value: true }],
])('with the home-tour switch %s the new patient still gets in', async (state, value, type, left) => {
  await service.realtime.set(SWITCH, { value });
  if (state === 'out of reach') {
    await service.fail({ path: 'v2.0/api/patient/:id/generate-token', delayMs: 60_000 });
  }
  await openProfile();
  await write(strings.Name, 'سارة');
  await press(strings.confirm);
  await signedIn();
  expect(tour()).toEqual({ type });
  expect(store.getState().utils.isFirstLogin).toBe(type === 'FLOW_A');
  await waitFor(async () => expect(await service.realtime.get(SWITCH)).toEqual(left));
});
