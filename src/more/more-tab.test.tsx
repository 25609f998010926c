import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { halvioPlusSubscriptionKey } from '@/server/membership';
import { getPatintProfileData } from '@/server/patient';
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

test('the notice of a missing connection goes with the connection, and comes back only after a press', async () => {
  const connect = (payload: boolean) =>
    act(() => void store.dispatch({ type: 'set_internet_Connection', payload }));
  const notice = () => screen.queryByText(strings.makeSureYourConnected);
  open();
  connect(false);
  press(/^Wallet/);
  await waitFor(() => expect(notice()).toBeTruthy());
  connect(true);
  await waitFor(() => expect(notice()).toBeNull());
  connect(false);
  expect(notice()).toBeNull();
  connect(true);
});

test('the questionnaire doesn’t open over what the patient has opened meanwhile', async () => {
  const path = 'v2.0/api/patient/patientProfile';
  const answer = await service.hold({ path, status: 200, body: { data: null } });
  open();
  await waitFor(() => expect(row(/^Verify your identity/)).toBeTruthy());
  press(/^Verify your identity/);
  await screen.findByRole('dialog');
  await answer();
  // Once a later reply is there, so is the one that would open it.
  await act(getPatintProfileData);
  expect(inFront()?.name).toBe('menu');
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
