import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { queryClient } from '@/server/query/query-client';
import { signedInService } from '@/server/testing';
import { http, path } from '.';

const service = signedInService();
afterEach(() => store.dispatch(setNoLoginUser(false)));

/** The headers that arrive with a GET of the address. */
async function headersOf(address: string, headers?: Record<string, string>) {
  await service.fail({ path: address, status: 200, body: {} });
  await http.get(address, { headers });
  return (await service.requests()).at(-1)!.headers;
}

test('a request carries the patient’s token, the language and the versions, and may bring its own', async () => {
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
});
