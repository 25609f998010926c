import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { type CountryPickerModalProps } from '@/sign-in/countries/CountryPicker';
import { OnBoardingModalsContent } from '@/sign-in/pager/OnBoardingModalsContent';
import { press, sheetsAreGone, write } from '@/sign-in/testing';
import { configureAxios } from '@/server/client';
import { renderIn } from '@/ui-kit/testing';
import { localService } from '@local-service/testing';

const egypt = { cca2: 'EG', callingCode: ['20'], name: 'مصر' };
jest.mock('@/sign-in/countries/CountryPicker', () => ({
  CountryPickerModal: ({ show, Setselectet }: CountryPickerModalProps) =>
    show ? <button onClick={() => Setselectet(egypt)}>مصر</button> : null,
}));

const service = localService();
beforeEach(async () => {
  await service.reset();
  configureAxios();
  renderIn('ar', <OnBoardingModalsContent onClose={() => {}} />);
});
afterEach(() => jest.restoreAllMocks());

const requests = async () => (await service.requests('api/auth')).map(({ body }) => body);
const onCodePage = () => waitFor(() => expect(screen.queryByText(strings.numberVerification)).not.toBeNull());
const later = (milliseconds: number) => {
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + milliseconds);
};

test('a Saudi number gets one code in two minutes, even if more are asked for', async () => {
  await write(strings.signInPhoneField, '٠٥١٢٣٤٥٦٧٨');
  await press(strings.continue);
  await press(strings.continue);
  await onCodePage();
  for (const [passed, sent] of [
    [60_000, 1],
    [121_000, 2],
  ] as const) {
    await press(strings.Edit);
    later(passed);
    await press(strings.continue);
    await onCodePage();
    expect(await requests()).toHaveLength(sent);
  }
  expect((await requests())[0]).toMatchObject({
    mobile: '512345678',
    countryCode: '966',
    sendViaWhatsApp: false,
  });
});

test('a slow reply doesn’t move a patient who is correcting the number', async () => {
  await service.fail({ path: 'api/auth', delayMs: 1500, times: 1 });
  await write(strings.signInPhoneField, '512345679');
  await press(strings.continue);
  await waitFor(async () => expect(await requests()).toHaveLength(1));
  await write(strings.signInPhoneField, '512345678');
  await act(() => new Promise((resolve) => setTimeout(resolve, 2000)));
  expect(screen.queryByText(strings.numberVerification)).toBeNull();
  await press(strings.continue);
  await onCodePage();
  expect(await requests()).toMatchObject([{ mobile: '512345679' }, { mobile: '512345678' }]);
});

async function goToEgypt() {
  fireEvent.click(screen.getByLabelText(/السعودية/));
  fireEvent.click(await screen.findByText('مصر'));
}
const isInvalid = () => screen.getByLabelText(strings.signInPhoneField).getAttribute('aria-invalid');
const pressLast = (text: string) => act(() => fireEvent.click(screen.getAllByText(text).at(-1)!));

test('if a code has just been sent, its page offers the other channel', async () => {
  await goToEgypt();
  await write(strings.signInPhoneField, '01012345678');
  await press(strings.continue);
  await screen.findByText(strings.checkWhatsappMessages);
  pressLast(strings.continue);
  await onCodePage();
  await press(strings.Edit);
  await press(strings.continue);
  await press(strings.viaWhatsApp);
  pressLast(strings.continue);
  await onCodePage();
  expect(await requests()).toMatchObject([{ sendViaWhatsApp: false }]);
  await press(strings.VerificationViaWhatsapp);
});

test('outside Saudi Arabia the patient chooses the channel first', async () => {
  await goToEgypt();
  await write(strings.signInPhoneField, '0101');
  await press(strings.continue);
  await screen.findByText(strings.WrongNUmberEnterValidOne);
  expect(isInvalid()).toBe('true');
  await write(strings.signInPhoneField, '01012345678');
  await press(strings.continue);
  await press(strings.viaWhatsApp);
  expect(await requests()).toEqual([]);
  await service.fail({ path: 'api/auth', status: 500, times: 1 });
  pressLast(strings.continue);
  await screen.findByRole('alert');
  await sheetsAreGone();
  expect(isInvalid()).toBe('false');
  await press(strings.continue);
  await screen.findByText(strings.checkWhatsappMessages);
  pressLast(strings.continue);
  await onCodePage();
  expect((await requests()).slice(1)).toMatchObject([
    { mobile: '01012345678', countryCode: '20', sendViaWhatsApp: true },
  ]);
});
