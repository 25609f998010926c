import { fireEvent, screen } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { configureAxios } from '@/server/client';
import { OnBoardingModalsContent } from '@/sign-in/pager/OnBoardingModalsContent';
import { press, write } from '@/sign-in/testing';
import { renderIn } from '@/ui-kit/testing';
import { localService } from '@local-service/testing';
import { Timer } from './Timer';

const service = localService();
beforeEach(async () => {
  await service.reset();
  configureAxios();
});

const code = () => screen.getByLabelText<HTMLInputElement>(strings.signInCodeField).value;
const checks = async () => (await service.requests('api/verify')).length;

async function openCodePage() {
  renderIn('ar', <OnBoardingModalsContent onClose={() => {}} />);
  await write(strings.signInPhoneField, '555555555');
  await press(strings.continue);
  await screen.findByText(strings.numberVerification);
}

test('the last digit hands the code in once, and a refusal stays in sight while the next is typed', async () => {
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

test.each<[string, object, string, string]>([
  ['no reply', { status: 0 }, 'someThingWentWrong', '1234'],
  ['a broken server', { status: 500, body: {} }, 'someThingWentWrong', '1234'],
  ['a refusal without words', { status: 400, body: {} }, 'OTPCodeIsIncorrect', ''],
])('%s is told as what it is', async (_name, reply, said, left) => {
  await openCodePage();
  await service.fail({ path: 'api/verify', ...reply } as Parameters<typeof service.fail>[0]);
  await write(strings.signInCodeField, '1234');
  await screen.findByText(strings[said as 'someThingWentWrong']);
  expect(code()).toBe(left);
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
