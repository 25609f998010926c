import { waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { type UtilsState } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
// Loaded before the tests, or it would take up the time that an experiment may wait.
import '@/platform/realtime/client';
import { recorder } from '@/platform/sinks';
import { signedInService } from '@/server/testing';
import { forgetLink } from './awaited-link';
import { linkingConfig, openDeepLink } from './linking-config';

const service = signedInService();
const screen = { setLoading: jest.fn(), setShowErrorModal: jest.fn() };
const opened: { name: string; params?: object }[] = [];
let route = { name: 'home-bottom-tabs' };
let hasMoved = () => {};
const open = (path: string) => openDeepLink(`halvioapp://ar/${path}`, linkingConfig(screen));
const utils = () => store.getState().utils;
const settle = (time = 150) => new Promise((done) => setTimeout(done, time));

beforeAll(() => {
  navigationRef.current = {
    isReady: () => true,
    getCurrentRoute: () => route,
    getRootState: () => ({ routes: [] }),
    navigate: (name: string, params?: object) => opened.push({ name, params }),
    addListener: (_event: string, listener: () => void) => {
      hasMoved = listener;
      return () => {};
    },
  } as unknown as typeof navigationRef.current;
});
beforeEach(() => {
  opened.length = 0;
  recorder.clear();
});

const sort = { sortBy: 'createdAt', sortType: -1 };

test.each<[string, string, object | undefined]>([
  ['program/p1', 'program-details', { programId: 'p1' }],
  ['programs/p1', 'program-details', { programId: 'p1' }],
  ['session/e1', 'mettingdetails', { eventId: 'e1' }],
  ['courses/k1', 'course-details', { _id: 'k1' }],
  ['halvio/post/17', 'post-details-screen', { postNumber: '17', sort }],
  ['halvio/send-gift', 'giftedFromHalvio', undefined],
  ['halvio/charge-wallet?utm_source=mail#top', 'paymentWalletPage', undefined],
  ['halvio/first-time/', 'help-filtration', undefined],
  ['tests/nrs', 'to-nrs', undefined],
])('%s opens %s', (path, name, params) => {
  open(path);
  expect(opened).toEqual([{ name, params }]);
});

test('a test opens in the current language, and only by its exact name', () => {
  open('tests/GAD');
  expect(opened).toEqual([]);
  open('tests/gad');
  const { beforeFAQDesc: text, tensionMeasurement2Line: title } = strings;
  const params = { color: 'GAD_COLOR', testScreen: 'myGAD', text, title };
  expect(opened).toEqual([{ name: 'toMyGAD', params }]);
});

test.each<[string, Partial<UtilsState>]>([
  ['tests/all', { deepLinkingScreen: 'all_tests' }],
  ['programs/all', { deepLinkingScreen: 'all_programs' }],
  ['session/all', { deepLinkingScreen: 'all_events' }],
  ['courses/all', { deepLinkingScreen: 'all_cources' }],
  ['halvio/support-events/all', { deepLinkingScreen: 'all_support_events' }],
  ['halvio/instance/all', { deepLinkingScreen: 'instance' }],
  ['halvio/consultants/all', { deepLinkingScreen: 'all_consultants' }],
  ['halvio/community/all', { deepLinkingScreen: 'all_community' }],
  ['promotions/x1', { promotionDeepLink: 'x1' }],
  ['halvio/clinic/x2', { isDeepLinkingClinicId: 'x2' }],
  ['halvio/ziridu', { ziriduDeepLink: true }],
  ['halvio-business/ey.J0-_=', { businessEmployeeMagicToken: 'ey.J0-_=' }],
])('%s waits for its screen', (path, left) => {
  open(path);
  expect(utils()).toMatchObject(left);
  expect(opened).toEqual([]);
});

test('a referral key replaces the one before', () => {
  open('referral/key/first');
  open('referral/key/second');
  expect(storage.getString('referralKey')).toBe('second');
});

test('an address that is no link of the service, or has no plain id, does nothing', () => {
  const before = utils();
  const entries = linkingConfig(screen);
  for (const address of [
    'halvioapp://ar/program/..%2F..%2Fpatients',
    'halvioapp://ar/program/%2E%2E',
    'halvioapp://ar/program/a.b',
    'halvioapp://ar/program/%',
    'halvioapp://ar/program/p1/more',
    'halvioapp://ar/halvio-business/..',
    'halvioapp://ar/tests/constructor',
    'halvioapp://en/program/p1',
    'https://host/other?next=/ar/program/p1',
    'otherapp://ar/program/p1',
  ]) {
    openDeepLink(address, entries);
  }
  expect(opened).toEqual([]);
  expect(utils()).toBe(before);
  openDeepLink('https://host/ar/program/p1', entries);
  expect(opened).toHaveLength(1);
});

describe('a consultant', () => {
  const answer = (body: object) => service.fail({ path: 'api/consultants', status: 200, body: [body] });
  const events = () => recorder.calls.filter(({ sink }) => sink === 'supportMessaging').length;

  test('is fetched behind the loading layer once, and opens at once the second time', async () => {
    await answer({ _id: 'c1' });
    open('consultants/c1');
    await waitFor(() => expect(opened).toEqual([{ name: 'consultant-profile', params: { id: 'c1' } }]));
    open('consultants/c1');
    await waitFor(() => expect(opened).toHaveLength(2));
    expect(screen.setLoading.mock.calls).toEqual([[true], [false]]);
    expect(events()).toBe(1);
  });

  test('for companies only opens to their members', async () => {
    await answer({ _id: 'c1', isHalvioBusinessOnly: true });
    open('consultants/c1');
    await waitFor(() => expect(utils().halviConsultantNotAvailable).toBe(true));
    expect(opened).toEqual([]);
    store.dispatch({ type: 'update-user-info', payload: { company: 'k1' } });
    open('consultants/c1');
    await waitFor(() => expect(opened).toHaveLength(1));
  });

  test('that can’t be loaded is reported, and the layer goes away', async () => {
    await service.fail({ path: 'api/consultants', status: 500 });
    open('consultants/c1');
    await waitFor(() => expect(screen.setLoading.mock.calls).toEqual([[true], [false]]));
    expect(screen.setShowErrorModal.mock.calls).toEqual([[true]]);
  });

  test('that the patient no longer waits for stays closed, and only the newest link opens', async () => {
    const consultant = (id: string) => ({
      path: 'api/consultants',
      status: 200,
      body: [{ _id: id }],
      times: 1,
    });
    await service.fail({ ...consultant('c1'), delayMs: 500 });
    open('consultants/c1');
    await waitFor(() => expect(screen.setLoading).toHaveBeenCalledWith(true));
    forgetLink();
    await settle(700);
    expect(opened).toEqual([]);

    await service.fail({ ...consultant('c2'), delayMs: 500 });
    open('consultants/c2');
    await waitFor(async () => expect(await service.requests('api/consultants')).toHaveLength(2));
    await service.fail({ ...consultant('c3'), delayMs: 700 });
    open('consultants/c3');
    await waitFor(() => expect(opened).toEqual([{ name: 'consultant-profile', params: { id: 'c3' } }]));
    expect(screen.setLoading.mock.calls).toEqual([[true], [true], [true], [false]]);
    expect(screen.setShowErrorModal).not.toHaveBeenCalled();
  });

  test('that arrives late doesn’t cover a call that rings by then', async () => {
    await service.fail({ path: 'api/consultants', status: 200, body: [{ _id: 'c4' }], delayMs: 200 });
    open('consultants/c4');
    await waitFor(() => expect(screen.setLoading).toHaveBeenCalledWith(true));
    route = { name: 'incoming-call-screen' };
    await waitFor(() => expect(screen.setLoading).toHaveBeenCalledWith(false));
    await settle();
    route = { name: 'home-bottom-tabs' };
    expect(opened).toEqual([]);
  });

  test('waits until a new patient has told their goals', async () => {
    await answer({ _id: 'c5' });
    route = { name: 'patient-goals' };
    open('consultants/c5');
    await waitFor(() => expect(screen.setLoading).toHaveBeenLastCalledWith(false));
    await settle();
    expect(opened).toEqual([]);
    route = { name: 'home-bottom-tabs' };
    hasMoved();
    await waitFor(() => expect(opened).toEqual([{ name: 'consultant-profile', params: { id: 'c5' } }]));
  });

  test('waits while nobody has come in', async () => {
    await answer({ _id: 'c1' });
    const session = store.getState().auth.user!;
    store.dispatch({ type: 'auth-reset' });
    open('consultants/c1');
    await settle();
    expect(await service.requests()).toEqual([]);
    store.dispatch({ type: 'auth-user', payload: session });
    await waitFor(() => expect(opened).toHaveLength(1));
  });
});

describe('the membership', () => {
  const usage = (body: unknown) => service.fail({ path: 'api/halvio-plus/usage', status: 200, body });
  const NODE = 'prod-halvio-plus-flow';

  test.each([
    [null, 'FLOW_A'],
    ['FLOW_A', 'FLOW_B'],
    ['FLOW_B', 'FLOW_C'],
    ['FLOW_C', 'FLOW_A'],
  ])('after %s the next patient gets %s, and keeps it', async (last, next) => {
    await usage({ expired: true });
    await service.realtime.set(NODE, last);
    open('halvio-plus/subscribe');
    await waitFor(() => expect(opened).toEqual([{ name: 'halvioPlus', params: { halvioPlusFlow: next } }]));
    await waitFor(() => expect(store.getState().auth.user?.user.halvioPlusFlow).toBe(next));
    expect(await service.realtime.get(NODE)).toBe(next);
    await service.realtime.set(NODE, null);
    open('halvio-plus/subscribe');
    await waitFor(() => expect(opened[1]).toEqual(opened[0]));
    expect(await service.realtime.get(NODE)).toBeNull();
  });

  test('opens its details to members, and nothing to a visitor or by another name', async () => {
    await usage({ expired: false });
    open('halvio-plus/subscribe');
    await waitFor(() => expect(opened).toEqual([{ name: 'halvio-plus-details', params: undefined }]));
    open('halvio-plus/other');
    store.dispatch({ type: 'auth-reset' });
    open('halvio-plus/subscribe');
    await settle();
    expect(opened).toHaveLength(1);
  });
});

test('no page opens over a call that rings, but a referral still counts', () => {
  route = { name: 'incoming-call-screen' };
  open('programs/p1');
  open('programs/all');
  open('referral/key/r2');
  route = { name: 'home-bottom-tabs' };
  expect(opened).toEqual([]);
  expect(utils().deepLinkingScreen).toBeFalsy();
  expect(storage.getString('referralKey')).toBe('r2');
});

test('the first visit of the guide is remembered', async () => {
  store.dispatch({ type: 'update-user-info', payload: { viewedGuidingTips: false } });
  open('halvio/first-time');
  expect(opened).toEqual([{ name: 'help-intro', params: undefined }]);
  await waitFor(() => expect(store.getState().auth.user?.user.viewedGuidingTips).toBe(true));
});

test('a story opens a second after its link', () => {
  jest.useFakeTimers();
  open('stories/s1');
  open('highlights/h1');
  jest.advanceTimersByTime(999);
  expect(opened).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(opened).toEqual([
    { name: 'stories-screen', params: { storyId: 's1', type: 'story' } },
    { name: 'stories-screen', params: { storyId: 'h1', type: 'highlight' } },
  ]);
  jest.useRealTimers();
});
