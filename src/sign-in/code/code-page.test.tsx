import { fireEvent, screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { WindowGoneContext } from '@/foundation/unsaved';
import { recorder } from '@/platform/sinks';
import { configureAxios, http } from '@/server/client';
import { OnBoardingModalsContent } from '@/sign-in/pager/OnBoardingModalsContent';
import { press, write } from '@/sign-in/testing';
import { renderIn } from '@/ui-kit/testing';
import { localService } from '@local-service/testing';
import { Timer } from './Timer';

const service = localService();
beforeEach(async () => {
  await service.reset();
  configureAxios();
  recorder.clear();
});

const code = () => screen.getByLabelText<HTMLInputElement>(strings.signInCodeField).value;
const checks = async () => (await service.requests('api/verify')).length;

const pages = <OnBoardingModalsContent onClose={() => {}} />;

async function openCodePage(host = pages) {
  const { unmount } = renderIn('ar', host);
  await write(strings.signInPhoneField, '555555555');
  await press(strings.continue);
  await screen.findByText(strings.numberVerification);
  return unmount;
}

test('the last digit sends the code once, and a refusal stays visible while the next one is typed', async () => {
  await openCodePage();
  await write(strings.signInCodeField, '٠a٠0٠');
  await press(strings.confirm);
  await screen.findByText('الرمز غير صحيح');
  expect(code()).toBe('');
  expect(await checks()).toBe(1);
  await write(strings.signInCodeField, '12');
  screen.getByText('الرمز غير صحيح');
  await write(strings.signInCodeField, '1234');
  await screen.findByText(strings.PersonalDetails);
});

test('a new window, as Android builds for larger letters, still waits for the code', async () => {
  const isGone = { current: false };
  const host = <WindowGoneContext value={isGone}>{pages}</WindowGoneContext>;
  const closeWindow = await openCodePage(host);
  isGone.current = true;
  closeWindow();
  isGone.current = false;
  renderIn('ar', host);
  screen.getByText(/966 555555555/);
  await write(strings.signInCodeField, '1234');
  await screen.findByText(strings.PersonalDetails);
});

test('a check that never ends doesn’t hold up another code', async () => {
  await openCodePage();
  await service.fail({ path: 'api/verify', delayMs: 3000, times: 1 });
  await write(strings.signInCodeField, '0000');
  await waitFor(async () => expect(await checks()).toBe(1));
  await write(strings.signInCodeField, '1234');
  await screen.findByText(strings.PersonalDetails);
});

test('the reply to a code doesn’t move a patient who has gone back to the number', async () => {
  await openCodePage();
  await service.fail({ path: 'api/verify', delayMs: 300, times: 1 });
  await write(strings.signInCodeField, '1234');
  await press(strings.Edit);
  const hasCome = ({ operation }: { operation: string }) => operation === 'loginUserWithUserAttributes';
  await waitFor(() => expect(recorder.calls.some(hasCome)).toBe(true));
  screen.getByText(strings.enterMobileNumber);
  await press(strings.continue);
  await screen.findByText(strings.PersonalDetails);
});

test.each<[string, object, string, string]>([
  ['no reply', { status: 0 }, 'someThingWentWrong', '1234'],
  ['a broken server', { status: 500, body: {} }, 'someThingWentWrong', '1234'],
  ['a refusal without words', { status: 400, body: {} }, 'OTPCodeIsIncorrect', ''],
  ['a refusal of a rarer kind', { status: 422, body: {} }, 'OTPCodeIsIncorrect', ''],
  ['too many tries', { status: 429, body: {} }, 'tooManyRequests', '1234'],
])('%s is reported as what it is', async (_name, reply, said, left) => {
  await openCodePage();
  await service.fail({ path: 'api/verify', ...reply } as Parameters<typeof service.fail>[0]);
  await write(strings.signInCodeField, '1234');
  await screen.findByText(strings[said as 'someThingWentWrong']);
  expect(code()).toBe(left);
});

test('a check that ran out of time says so and keeps the code, which may be right', async () => {
  await openCodePage();
  await service.fail({ path: 'api/verify', delayMs: 1000 });
  http.defaults.timeout = 100;
  await write(strings.signInCodeField, '1234');
  await screen.findByText(strings.notConfirmed);
  http.defaults.timeout = 0;
  expect(code()).toBe('1234');
});

test.each([
  [0, false, '01:00', true],
  [1500, true, '00:59', false],
  [60_000, true, strings.resend, true],
])('%i ms after the last code, sent by WhatsApp: %s', (passed, isWhatsapp, label, canSwitch) => {
  const asked: string[] = [];
  renderIn(
    'ar',
    <Timer
      timerStartTime={Date.now() - passed}
      isWhatsapp={isWhatsapp}
      handleResndCode={() => asked.push('again')}
      changeVerificationMethod={() => asked.push('elsewhere')}
    />,
  );
  fireEvent.click(screen.getByText(label, { exact: false }));
  const other = screen.queryByText(isWhatsapp ? strings.verifyViaSMS2 : strings.VerificationViaWhatsapp);
  if (other) fireEvent.click(other);
  expect(asked).toEqual([
    ...(label === strings.resend ? ['again'] : []),
    ...(canSwitch ? ['elsewhere'] : []),
  ]);
});
