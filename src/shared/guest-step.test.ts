import { act, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { useNoLoginUser } from '@/server/account';
import { useHalvioPlusSubscription } from '@/server/membership';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService } from '@/server/testing';
import { useGuestStep, withAccount } from './guest-step';

const service = signedInService();
const USAGE = 'api/halvio-plus/usage';

/** What the sign-in sheet does once the code is right. */
async function signIn() {
  const { noUserLoginModalOpenCallBack: goOn } = store.getState().utils;
  store.dispatch({ type: 'auth-user', payload: await service.session() });
  setTimeout(() => store.dispatch(setNoLoginUser(false)), 400);
  goOn?.();
}

function beGuest() {
  store.dispatch({ type: 'auth-reset' });
  store.dispatch(setNoLoginUser(true));
}

test('a guest’s step goes on for the patient, whose membership is known by then', async () => {
  beGuest();
  const price = ['price'];
  queryClient.setQueryData(price, 'for guests');
  await service.fail({ path: USAGE, status: 200, body: { expired: false, amount: 20 }, delayMs: 600 });
  const seen: unknown[] = [];
  const { result } = renderAccessor(() => {
    const { isHalvioPlusSubscribed } = useHalvioPlusSubscription();
    const isGuest = useNoLoginUser();
    return useGuestStep((what: string) => void seen.push([what, isGuest, isHalvioPlusSubscribed]));
  });
  act(() => result.current('book'));
  expect(store.getState().utils.isNoUserLoginModalOpen).toBe(true);
  await act(signIn);
  await waitFor(() => expect(seen).toEqual([['book', false, true]]));
  expect(queryClient.getQueryState(price)?.isInvalidated).toBe(true);
  expect(await service.requests(USAGE)).toHaveLength(1);
});

test('it goes on even if the membership can’t be read, but never for the next patient', async () => {
  const step = jest.fn();
  beGuest();
  await service.fail({ path: USAGE, status: 403 });
  withAccount(step);
  await signIn();
  await waitFor(() => expect(step).toHaveBeenCalledTimes(1));

  beGuest();
  withAccount(step);
  await signIn();
  store.dispatch({ type: 'auth-user', payload: { access_token: 'theirs', user: { id: 'next' } } });
  await waitFor(() => expect(store.getState().utils.noLoginUser).toBe(false));
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(step).toHaveBeenCalledTimes(1);

  withAccount(step);
  expect(step).toHaveBeenCalledTimes(2);
});
