import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { onOpenModalNoUserLogin, setNoLoginUser } from '@/foundation/store/slices/utils';
import { configureAxios, http } from '@/server/client';
import { strings } from '@/foundation/strings';
import { NoUserLoginModal } from '@/sign-in/guest-prompt/NoUserLoginModal';
// Loaded before the tests, or the first one would wait too long for it.
import '@/sign-in/pager/OnBoardingModalsContent';
import { press, sheetsAreGone, write } from '@/sign-in/testing';
import { renderIn } from '@/ui-kit/testing';
import { localService } from '@local-service/testing';

// This part has its own tests, and would need the client of the realtime database.
jest.mock('@/sign-in/profile/choose-home-tour', () => ({ chooseHomeTour: async () => 'FLOW_B' }));

const service = localService();
const guest = () => {
  store.dispatch({ type: 'auth-reset' });
  store.dispatch(setNoLoginUser(true));
  configureAxios();
};

beforeEach(async () => {
  await service.reset();
  guest();
});

/** A guest asks for something that needs an account. What goes on afterwards notes the token it has. */
async function openPrompt() {
  const tokens: unknown[] = [];
  renderIn('ar', <NoUserLoginModal />);
  const callBack = () => void tokens.push(http.defaults.headers.common.Authorization);
  act(() => void store.dispatch(onOpenModalNoUserLogin({ isOpenModal: true, callBack })));
  await screen.findByLabelText(strings.signInPhoneField);
  return tokens;
}

async function askForCode(phone: string) {
  await write(strings.signInPhoneField, phone);
  await press(strings.continue);
  await screen.findByText(strings.numberVerification);
}

const token = () => `Bearer ${store.getState().auth.user?.access_token}`;

test.each<[string, () => Promise<unknown>]>([
  [
    'a code',
    async () => {
      await askForCode('0512345678');
      await write(strings.signInCodeField, '١٢٣٤');
    },
  ],
  [
    'an e-mail',
    async () => {
      await press(strings.signInByEmail);
      await write(strings.email, ' noura@example.com ');
      await write(strings.signInPassword, 'a-calm-day');
      await press(strings.continue);
    },
  ],
  [
    'a new profile',
    async () => {
      await askForCode('555555555');
      await write(strings.signInCodeField, '1234');
      await screen.findByText(strings.PersonalDetails);
      expect(store.getState().auth.user).toBeNull();
      await write(strings.Name, 'سارة');
      await press(strings.confirm);
    },
  ],
])('after signing in by %s, a guest’s step goes on once, as the patient', async (_way, signIn) => {
  const tokens = await openPrompt();
  await signIn();
  await waitFor(() => expect(tokens).toHaveLength(1));
  expect(tokens).toEqual([token()]);
  await waitFor(() => expect(store.getState().utils).toMatchObject({ noLoginUser: false }));
  await sheetsAreGone();
  expect(tokens).toHaveLength(1);
});

test('a guest who closes the prompt gives the step up', async () => {
  const tokens = await openPrompt();
  screen.getByText(strings.pleaseLogin);
  await press(strings.signInByEmail);
  fireEvent.click(screen.getByLabelText(strings.close));
  await sheetsAreGone();
  act(() => void store.dispatch(onOpenModalNoUserLogin({ isOpenModal: true })));
  // Everything starts from the beginning.
  await askForCode('512345678');
  await write(strings.signInCodeField, '1234');
  await waitFor(() => expect(store.getState().utils.noLoginUser).toBe(false));
  expect(tokens).toEqual([]);
});
