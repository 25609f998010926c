import { cacheStorage, storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { keepUnsaved, leftUnsaved, putUnsavedAway } from '@/foundation/unsaved';
import { listDelivered, removeDelivered, showNow } from '@/platform/notices';
import { olderStore } from '@/platform/older-store';
import { recorder } from '@/platform/sinks';
import { registerLateSink } from '@/platform/sinks/late-sink';
import { http } from '@/server/client';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import {
  checkIfUserLessThan18year,
  endSession,
  getCustomUniqueId,
  logout,
  type SessionEnd,
  settleSession,
  setWebengageHashedData,
} from '.';

import { settleReturn } from './coming-back';

jest.mock('@/platform/older-store', () => ({ olderStore: { clear: jest.fn(async () => {}) } }));
const clearOlder = jest.mocked(olderStore!.clear);

const service = signedInService();
const told = () => recorder.calls.map(({ sink, operation }) => `${sink}.${operation}`);

beforeEach(async () => {
  recorder.clear();
  clearOlder.mockClear();
  await removeDelivered();
});

describe('the end of a session', () => {
  test.each<[SessionEnd['reason'], { asksServer: boolean; isOwnWish: boolean }]>([
    ['signed-out', { asksServer: true, isOwnWish: true }],
    ['account-deleted', { asksServer: false, isOwnWish: true }],
    ['other-device', { asksServer: true, isOwnWish: false }],
  ])('%s leaves nothing of the patient on the device', async (reason, { asksServer, isOwnWish }) => {
    storage.set('@privateKey', 'key');
    keepUnsaved('answers', 'sleep');
    await cacheStorage.set('consultant', 'key');
    queryClient.setQueryData(['patient-profile'], 'profile');
    await showNow({ title: 'a message', body: 'for the patient' });

    await endSession({ reason });

    expect(store.getState().auth.user).toBeNull();
    expect([storage.getAllKeys(), sessionStorage.length]).toEqual([[], 0]);
    expect(clearOlder).toHaveBeenCalledTimes(1);
    expect(await cacheStorage.get('consultant')).toBeUndefined();
    expect(queryClient.getQueryCache().getAll()).toEqual([]);
    expect(http.defaults.headers.common).not.toHaveProperty('Authorization');
    expect(await service.requests('api/logout')).toHaveLength(asksServer ? 1 : 0);
    expect((await listDelivered()).map(({ title }) => title)).toEqual(isOwnWish ? [] : [strings.signedOut]);
    expect(told().includes('attribution.trackEvent')).toBe(isOwnWish);
    // Whatever comes next belongs to nobody.
    expect(told().slice(-6).toSorted()).toEqual([
      'appAnalytics.reset',
      'crashReports.setUser',
      'engagement.logout',
      'productAnalytics.reset',
      'sessionRecording.shutdown',
      'supportMessaging.logout',
    ]);
  });

  test('that has expired keeps open payments until somebody else signs in', async () => {
    const session = store.getState().auth.user!;
    const payment = { id: 'p', patientId: session.user.id, sentAt: Date.now(), receipt: { amount: 50 } };
    storage.set('@sentTopUps', JSON.stringify([payment]));
    storage.set('@privateKey', 'key');
    const signIn = (id: string) => {
      store.dispatch({ type: 'auth-user', payload: { ...session, user: { ...session.user, id } } });
      settleReturn();
    };
    await endSession({ reason: 'expired' });
    expect(storage.getString('@privateKey')).toBeUndefined();
    signIn(session.user.id);
    expect(storage.getAllKeys()).toEqual(['@sentTopUps']);

    await endSession({ reason: 'expired' });
    signIn('somebody else');
    expect(storage.getAllKeys()).toEqual([]);
  });

  test('happens once, even if the server can’t be asked', async () => {
    await service.fail({ path: 'api/logout', status: 500 });
    await Promise.all([logout(), logout(), endSession({ reason: 'signed-out' })]);
    expect(store.getState().auth.user).toBeNull();
    expect(await service.requests('api/logout')).toHaveLength(1);
  });

  test('doesn’t wait for ever for a service', async () => {
    jest.useFakeTimers();
    clearOlder.mockReturnValueOnce(new Promise(() => {}));
    const end = endSession({ reason: 'account-deleted' });
    await jest.advanceTimersByTimeAsync(10_000);
    await end;
    jest.useRealTimers();
    expect(store.getState().auth.user).toBeNull();
  });

  test('a late reply doesn’t bring the patient’s data back', async () => {
    let answer = (_: string) => {};
    const load = () => new Promise<string>((resolve) => (answer = resolve));
    const running = queryClient.fetchQuery({ queryKey: ['patient-profile'], queryFn: load }).catch(() => {});
    await endSession({ reason: 'signed-out' });
    answer('profile');
    await Promise.race([running, new Promise((resolve) => setTimeout(resolve, 20))]);
    expect(queryClient.getQueryData(['patient-profile'])).toBeUndefined();
  });
});

describe('a start', () => {
  test('completes a sign-out that was cut short, with the patient’s own token', async () => {
    storage.set('@sessionEnd', 'signed-out');
    await settleSession();
    expect(store.getState().auth.user).toBeNull();
    expect(storage.getAllKeys()).toEqual([]);
    expect(await service.requests('api/logout')).toMatchObject([
      { headers: { authorization: expect.stringMatching(/^Bearer /) } },
    ]);
  });

  test('keeps what an expired session left, even if a reload cuts it short', async () => {
    const session = store.getState().auth.user!;
    keepUnsaved('answers', 'sleep');
    putUnsavedAway();
    keepUnsaved('answers', 'nothing');
    storage.set('@sessionEnd', 'expired');
    await settleSession();
    expect(leftUnsaved('answers')).toBeUndefined();
    store.dispatch({ type: 'auth-user', payload: session });
    settleReturn();
    expect(leftUnsaved('answers')).toBe('sleep');
  });

  test('without a patient removes what an earlier one has left, and nothing else', async () => {
    storage.set('@privateKey', 'key');
    await settleSession();
    expect(storage.getString('@privateKey')).toBe('key');

    store.dispatch({ type: 'auth-reset' });
    queryClient.setQueryData(['patient-profile'], 'profile');
    await settleSession();
    expect(storage.getAllKeys()).toEqual([]);
    expect(queryClient.getQueryCache().getAll()).toEqual([]);

    storage.set('referralKey', 'from a link');
    await settleSession();
    expect(storage.getString('referralKey')).toBe('from a link');
  });
});

test('the hashed identity is handed over once its service runs, and again when it is forced', async () => {
  const asked = async () =>
    (await service.requests('v2.0/api/marketing-campaigns/encrypt-patient-data')).length;
  const remove = registerLateSink('engagement', () => Promise.reject(new Error('not yet')));
  await setWebengageHashedData();
  expect(await asked()).toBe(0);
  remove();
  await setWebengageHashedData();
  await setWebengageHashedData();
  expect(await asked()).toBe(1);
  expect(told()).toEqual(['engagement.setHashedEmail', 'engagement.setHashedPhone']);
  await setWebengageHashedData(true);
  expect(await asked()).toBe(2);
});

test('the device keeps its id over a sign-out', async () => {
  const id = await getCustomUniqueId();
  storage.clearAll();
  expect(await getCustomUniqueId()).toBe(id);
  expect(storage.getString('@uniqueId')).toBe(id);
});

test.each([
  [undefined, false],
  ['01/01/1990', false],
  [`01/01/${new Date().getFullYear() - 10}`, true],
  ['1436/01/01', true],
  ['1400/01/01', false],
])('a patient born on %s is a minor: %s', (date, minor) => {
  jest.useFakeTimers({ now: new Date('2026-01-15') });
  expect(checkIfUserLessThan18year(date)).toBe(minor);
  jest.useRealTimers();
});
