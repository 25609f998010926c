import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react';
import { calendarLocale } from '@/foundation/calendar';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { recorder } from '@/platform/sinks';
import { isSplashVisible, setSplash } from '@/platform/splash/state';
import { renderIn } from '@/ui-kit/testing';
import { ChangeLanguageModal } from './ChangeLanguageModal';
import { LanguageMenu } from './LanguageMenu';
import { registerPushTokenRequest } from './push-language';

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const told = () => recorder.calls.map((call) => [call.sink, ...call.arguments]);
const isArabic = () => store.getState().rtl.rtl;

beforeEach(() => {
  jest.useFakeTimers();
  storage.clearAll();
  recorder.clear();
  setSplash(false);
});

function openSheet() {
  const queries = new QueryClient();
  queries.setQueryData(['consultant', 'c1'], { name: 'سارة' });
  queries.setQueryData(['app-settings'], {});
  const toggleShow = jest.fn();
  renderIn(
    'ar',
    <QueryClientProvider client={queries}>
      <ChangeLanguageModal show toggleShow={toggleShow} />
    </QueryClientProvider>,
  );
  return { queries, toggleShow };
}

test.each([
  ['answered after a second', () => new Promise((resolve) => setTimeout(resolve, 1000)), 1000],
  ['refused', () => Promise.reject(new Error('offline')), 0],
  ['never answered', () => new Promise(() => {}), 6000],
])('the sheet switches behind the splash screen once the push token is %s', async (_name, answer, time) => {
  const send = jest.fn(answer);
  registerPushTokenRequest(send);
  storage.set('fcmToken', 'token');
  const { queries, toggleShow } = openSheet();
  let languageAtChange: string | undefined;
  const stop = store.subscribe(() => (languageAtChange = strings.getLanguage()));

  fireEvent.click(screen.getByRole('radio', { name: 'English' }));
  expect(isSplashVisible()).toBe(true);
  expect(toggleShow).toHaveBeenCalledTimes(1);
  expect(send).toHaveBeenCalledWith('token', 'en');
  expect(
    queries
      .getQueryCache()
      .getAll()
      .map(({ queryKey }) => queryKey),
  ).toEqual([['app-settings']]);
  if (time) await pass(time - 10);
  expect(isArabic()).toBe(true);

  await pass(10);
  stop();
  expect([isArabic(), languageAtChange, calendarLocale().today]).toEqual([false, 'en', 'Today']);
  expect([storage.getString('@lang'), storage.getString('navigateToMoreTab')]).toEqual(['en', 'true']);
  expect(told()).toEqual([
    ['engagement', 'Language Selected', { 'Language Name': 'English' }],
    ['sessionRecording', 'Language Selected', { Language_Name: 'English' }],
    ['appAnalytics', 'languageSelected', { 'Language Name': 'English' }],
    ['productAnalytics', 'app_lang', { lang: 'en' }],
    ['appAnalytics', 'app_lang', { lang: 'en' }],
  ]);
});

test('choosing the current language only closes the sheet', async () => {
  const { toggleShow } = openSheet();
  fireEvent.click(screen.getByRole('radio', { name: 'العربية', checked: true }));
  await pass(0);
  expect(toggleShow).toHaveBeenCalledTimes(1);
  expect([isSplashVisible(), told(), storage.getString('@lang')]).toEqual([false, [], undefined]);
});

test('the menu of the intro changes the language at once, and does nothing for the current one', async () => {
  renderIn('en', <LanguageMenu />);
  const choose = async (name: string) => {
    fireEvent.click(screen.getByRole('button', { name: /Choose the language|اختر اللغة/ }));
    await pass(0);
    fireEvent.click(screen.getByRole('menuitem', { name }));
  };
  await choose('English');
  expect([isSplashVisible(), told()]).toEqual([false, []]);
  await choose('العربية');
  expect([isArabic(), strings.getLanguage(), isSplashVisible()]).toEqual([true, 'ar', true]);
  expect(storage.getString('@lang')).toBe('ar');
  expect(told()).toEqual([
    ['attribution', 'change_language_success', undefined],
    ['productAnalytics', 'change_language_success', { lang: 'ar' }],
    ['appAnalytics', 'change_language_success', { lang: 'ar' }],
    ['engagement', 'Language Selected', { 'Language Name': 'Arabic' }],
    ['sessionRecording', 'Language Selected', { Language_Name: 'Arabic' }],
    ['appAnalytics', 'languageSelected', { Language_Name: 'Arabic' }],
  ]);
});
