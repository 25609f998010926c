/*
 * Drives the whole intro slider through its buttons, with the store, the HTTP client and a local
 * service behind it. Each test renders it in a language, presses buttons by their wording, and
 * then looks at the titles, the recorded events, the store or the request headers. Store, query
 * cache and client are shared by the tests, so the state they depend on is set up again before
 * each one.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { configureAxios, http } from '@/server/client';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings, type LanguageCode } from '@/foundation/strings';
import * as remoteConfig from '@/platform/remote-config';
import { recorder } from '@/platform/sinks';
import { queryClient } from '@/server/query';
import { renderIn } from '@/ui-kit/testing';
import { localService } from '@local-service/testing';
import { IntroSlider } from '../onboarding/OnBoardingHOC';

const service = localService();
/**
 * Empties the recorder when called, so that events from before the log-in press don't come first
 * in the list.
 */
const openLoginModal = jest.fn(() => recorder.clear());

beforeEach(async () => {
  await service.reset();
  queryClient.clear();
  configureAxios();
  store.dispatch(setNoLoginUser(false));
});
afterEach(() => jest.restoreAllMocks());

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));
/**
 * Includes hidden headings, and gives an empty text for those in an inert page. The length
 * therefore tells how many pages have been drawn, and the text which one is in view.
 */
const titles = () =>
  screen
    .getAllByRole('heading', { hidden: true })
    .map((title) => (title.closest('[inert]') ? '' : title.textContent));

async function openLastPage(language: LanguageCode) {
  renderIn(language, <IntroSlider openLoginModal={openLoginModal} />);
  await press(strings.next);
  await press(strings.next);
}

test.each([
  ['en', ['The best licensed counselors'], ['', '', 'Complete Privacy']],
  ['ar', ['أفضل المختصين المرخصين'], ['', '', 'خصوصية كاملة']],
] as const)(
  'in “%s” the pages follow each other in reading order, to the log-in button',
  async (language, first, last) => {
    renderIn(language, <IntroSlider openLoginModal={openLoginModal} />);
    // titles() doesn't wait, so the slider has to be there first. `first` has one entry because
    // the other pages are not drawn before they are seen.
    await screen.findByRole('button', { name: strings.next });
    expect(titles()).toEqual(first);
    await press(strings.next);
    await press(strings.next);
    expect(titles()).toEqual(last);

    await press(strings.logIn);
    expect(openLoginModal).toHaveBeenCalled();
    expect(recorder.calls[0]).toMatchObject({
      sink: 'productAnalytics',
      arguments: ['Login/Signup Started', {}],
    });
  },
);

test('a guest gets in without an account, and without a token even later', async () => {
  await openLastPage('ar');
  // Stands for a token from an earlier session, so that the check at the end proves its removal
  // and not just that there never was one.
  http.defaults.headers.common.Authorization = 'Bearer left over';
  await press(strings.MaybeLater);
  // If they sign in later, the home has its bars.
  expect(store.getState()).toMatchObject({
    utils: { noLoginUser: true },
    snackBarStatus: { hideAllBars: false },
  });
  // Leaves time for anything that runs after the press and could put the token back.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  expect(http.defaults.headers.common.Authorization).toBeUndefined();
});

test.each<[string, () => unknown]>([
  [
    'the settings say no',
    () => service.fail({ path: 'api/app-settings', status: 200, body: { enableGuestMode: false } }),
  ],
  ['the settings are missing', () => service.fail({ path: 'api/app-settings', status: 500 })],
  ['it is switched off from afar', () => jest.spyOn(remoteConfig, 'getBoolean').mockReturnValue(false)],
])('no guests while %s', async (_case, arrange) => {
  // Has to come before rendering, so that the slider meets the changed settings from its first
  // request on.
  await arrange();
  await openLastPage('en');
  // A missing button can't be waited for, so the test gives it 300 ms to turn up. The log-in
  // button then shows that the last page's footer is really there.
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(screen.queryByRole('button', { name: strings.MaybeLater })).toBeNull();
  expect(screen.getByRole('button', { name: strings.logIn })).toBeTruthy();
});

test('a change of the direction starts the intro again after a moment', async () => {
  renderIn('en', <IntroSlider openLoginModal={openLoginModal} />);
  await press(strings.next);
  // Both changes go into one act, so the strings and the store's direction agree when React
  // renders.
  act(() => {
    strings.setLanguage('ar');
    store.dispatch({ type: 'set-language-rtl', payload: true });
  });
  // The buttons go away at first and then return. One page had already been turned, so a single
  // title afterwards means that the slider was mounted afresh, not just translated.
  expect(screen.queryByRole('button')).toBeNull();
  await screen.findByRole('button', { name: strings.next });
  expect(titles()).toEqual(['أفضل المختصين المرخصين']);
});
