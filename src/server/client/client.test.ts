import { onlineManager } from '@tanstack/react-query';
import { AxiosError } from 'axios';
import { serverNow } from '@/foundation/server-time';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import {
  errorText,
  mapAxiosError,
  NetworkError,
  NotConfirmedError,
  TimeOutError,
  writeErrorText,
} from '@/server/failures';
import { queryClient } from '@/server/query/query-client';
import { signedInService } from '@/server/testing';
import { http, path } from '.';

const service = signedInService();
const { adapter } = http.defaults;
const HOUR = 3_600_000;
afterEach(() => store.dispatch(setNoLoginUser(false)));

/** The headers that arrive with a GET of the address. */
async function headersOf(address: string, headers?: Record<string, string>) {
  await service.fail({ path: address, status: 200, body: {} });
  await http.get(address, { headers });
  return (await service.requests()).at(-1)!.headers;
}

test('a request carries the patient’s token, the language and the versions, and may replace them', async () => {
  const token = store.getState().auth.user?.access_token;
  expect(await headersOf('api/anything', { apiVersion: 'v3' })).toMatchObject({
    authorization: `Bearer ${token}`,
    language: 'ar',
    'accept-language': 'ar',
    apiversion: 'v3',
    appversion: 'v3',
    app: 'halvio',
    currentversion: expect.stringMatching(/\d/),
    platformtype: 'android',
  });
});

test('a sign-out, a sign-in and a change of language count from the next request on', async () => {
  queryClient.setQueryData(['programs'], 'برامج');
  store.dispatch({ type: 'auth-reset' });
  store.dispatch({ type: 'set-language-rtl', payload: false });
  const visitor = await headersOf('api/anything');
  expect(visitor).toMatchObject({ language: 'en', 'accept-language': 'en' });
  expect(visitor).not.toHaveProperty('authorization');
  expect(queryClient.getQueryState(['programs'])?.isInvalidated).toBe(true);

  store.dispatch({ type: 'set-language-rtl', payload: true });
  const session = await service.session();
  store.dispatch({ type: 'auth-user', payload: session });
  expect(await headersOf('api/anything')).toMatchObject({
    language: 'ar',
    authorization: `Bearer ${session.access_token}`,
  });
});

test.each<[string, string, { guest?: true; own?: string; signedIn?: true }, boolean]>([
  ['a guest’s request', 'api/app-settings', { guest: true }, true],
  ['of the family that needs none', 'v2.0/api/faq/', { guest: true }, false],
  ['that brings its own authorization', 'api/profile/complete', { guest: true, own: 'Basic x' }, false],
  ['right after a guest has signed in', 'api/patients', { guest: true, signedIn: true }, false],
  ['of somebody who is no guest', 'api/auth', {}, false],
])('the guest key: %s', async (_when, address, state, sent) => {
  if (!state.signedIn) store.dispatch({ type: 'auth-reset' });
  store.dispatch(setNoLoginUser(state.guest));
  const headers = await headersOf(address, state.own ? { Authorization: state.own } : undefined);
  expect('api-key' in headers).toBe(sent);
});

test('values in a path can’t change where it leads', () => {
  expect(path`api/patients/${'a/../b?c=d'}/notes?page=${2}`).toBe(
    'api/patients/a%2F..%2Fb%3Fc%3Dd/notes?page=2',
  );
  expect(path`api/programs?name=${'..'}`).toBe('api/programs?name=..');
  for (const id of ['.', '..']) expect(() => path`api/patients/${id}/notes`).toThrow();
});

describe('a request without a reply', () => {
  const eligibility = 'v2.0/api/insurance/waseel/eligibility-check?cchi=1';

  test.each<[string, number, new () => Error, () => Promise<unknown>]>([
    ['reading', 30_000, TimeOutError, () => http.get('api/late')],
    ['a write', 120_000, NotConfirmedError, () => http.post('api/late')],
    ['a read through an insurer', 120_000, NotConfirmedError, () => http.get(eligibility)],
    ['an upload', 600_000, NotConfirmedError, () => http.post('api/late', new FormData())],
    ['a download', 600_000, TimeOutError, () => http.get('api/late', { responseType: 'arraybuffer' })],
  ])('%s ends after %i ms', async (_what, limit, kind, send) => {
    let now = Date.now();
    jest.spyOn(Date, 'now').mockImplementation(() => now);
    // Android reports a broken connection without saying that the time ran out.
    http.defaults.adapter = async (config) => {
      now += config.timeout!;
      throw new AxiosError('timeout', AxiosError.ERR_NETWORK, config);
    };
    const start = now;
    const failure: unknown = await send().catch((reason: unknown) => reason);
    expect(now - start).toBe(limit);
    expect(mapAxiosError(failure)).toBeInstanceOf(kind);
    expect(errorText(failure)).toBe(new kind().message);
  });

  afterEach(() => {
    http.defaults.adapter = adapter;
    jest.restoreAllMocks();
  });
});

test('each reply corrects a wrong clock, unless it may come from a cache', async () => {
  const answer = async (headers: Record<string, string>) => {
    http.defaults.adapter = async (config) => ({ data: '', status: 200, statusText: '', headers, config });
    await http.get('api/anything').finally(() => (http.defaults.adapter = adapter));
    return (serverNow() - Date.now()) / HOUR;
  };
  const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toUTCString();
  expect(await answer({ date: inHours(3) })).toBeCloseTo(3);
  expect(await answer({ date: inHours(-5), 'cache-control': 'private, max-age=600' })).toBeCloseTo(3);
  expect(await answer({})).toBeCloseTo(3);
  expect(await answer({ date: inHours(0) })).toBeCloseTo(0);
});

test.each([
  ['fails at once', 0, strings.makeSureYourConnected],
  ['takes a while to fail', 3000, strings.notConfirmed],
])('a change without a connection that %s', async (_how, wait, sentence) => {
  onlineManager.setOnline(false);
  const now = Date.now();
  http.defaults.adapter = async (config) => {
    jest.spyOn(Date, 'now').mockReturnValue(now + wait);
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
  };
  const failure: unknown = await http.post('api/lost').catch((reason: unknown) => reason);
  http.defaults.adapter = adapter;
  jest.restoreAllMocks();
  onlineManager.setOnline(true);
  expect(writeErrorText(failure)).toBe(sentence);
});

test('a connection that breaks early doesn’t count as a time-out', async () => {
  await service.fail({ path: 'api/broken', status: 0 });
  const failure: unknown = await http.post('api/broken').catch((reason: unknown) => reason);
  expect(mapAxiosError(failure)).toEqual(new NetworkError());
});
