/*
 * Plays a refused list request through to its end, with the server's answers queued beforehand.
 * The list gets one 401, SignInAgain then asks for a new token, and the answer to that decides
 * between the sign-in window and a list that loads again.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useServerQuery } from '@/server/query';
import { http } from '@/server/client';
import { signedInService } from '@/server/testing';
import { SignInAgain } from './SignInAgain';

const service = signedInService();
const REFRESH = 'api/patients/refresh-jwt';

function List() {
  const { data, isError } = useServerQuery({
    queryKey: ['list'],
    queryFn: async () => (await http.get<string>('api/list')).data,
    retry: false,
  });
  return <p>{isError ? 'failed' : data}</p>;
}

async function openList(refresh: { status: number; body: object }) {
  await service.fail({ path: REFRESH, ...refresh });
  await service.fail({ path: 'api/list', status: 401, times: 1 });
  // Later list requests would succeed, so a list that still shows 'failed' was not fetched again.
  await service.fail({ path: 'api/list', status: 200, body: 'loaded' as unknown as object });
  render(
    <Provider store={store}>
      <List />
      <SignInAgain />
    </Provider>,
  );
  await waitFor(async () => expect(await service.requests(REFRESH)).toHaveLength(1));
}

test('a patient is asked to sign in again if the server gives no new token', async () => {
  await openList({ status: 401, body: {} });
  await screen.findByText(strings.signInAgain);
  expect(screen.getByText('failed')).toBeTruthy();
});

test('with a new token a failed list loads by itself', async () => {
  // The new token must differ from the present one, because a renewal is recognised by comparing
  // the token before and after.
  await openList({ status: 200, body: { newToken: store.getState().auth.user!.access_token + '=' } });
  await screen.findByText('loaded');
  expect(screen.queryByText(strings.signInAgain)).toBeNull();
});
