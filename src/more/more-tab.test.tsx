import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { halvioPlusSubscriptionKey } from '@/server/membership';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreens } from '@/shell/testing';
import MoreTab from './MoreTab';

const service = signedInService();
const Menu = () => (
  <QueryClientProvider client={queryClient}>
    <MoreTab />
  </QueryClientProvider>
);
const open = () => openScreens({ menu: Menu });
const row = (name: RegExp) => screen.queryByRole('button', { name });
const press = (name: RegExp) => fireEvent.click(row(name)!);

test.each([
  [{}, 'halvioPlus'],
  [{ subscriptionId: { plan: { sessions: 2 } } }, 'halvio-plus-details'],
])('with the membership %j the row of Plus leads to %s', async (body, route) => {
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body });
  open();
  await waitFor(() => expect(queryClient.getQueryData(halvioPlusSubscriptionKey())).toBeDefined());
  await waitFor(() => expect(row(/^Halvio Plus/)).toBeTruthy());
  press(/^Halvio Plus/);
  await waitFor(() => expect(inFront()?.name).toBe(route));
});

test('a guest finds what is open to guests, and the way to sign in', async () => {
  store.dispatch({ type: 'auth-reset' });
  act(() => void store.dispatch(setNoLoginUser(true)));
  open();
  expect([row(/^Wallet/), row(/^Log out/), screen.queryByRole('tab')]).toEqual([null, null, null]);
  press(/^Sign in/);
  expect(store.getState().utils.isNoUserLoginModalOpen).toBe(true);
  press(/^Mental health assessments/);
  await waitFor(() => expect(inFront()?.name).toBe('myExercises'));
});
