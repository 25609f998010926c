import { screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
// Loaded before the tests, or the first one would wait too long for it.
import '@/sign-in/pager/OnBoardingModalsContent';
import { press, sheetsAreGone, write } from '@/sign-in/testing';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { renderIn } from '@/ui-kit/testing';
import { OnBoardingModals } from '../pager/SignInSheet';

// Its drawing has an animation, which jsdom can't play.
jest.mock('@/ui-kit/states/SuccessLottie', () => ({ SuccessLottie: () => null }));

const service = signedInService();

function Host() {
  const sheet = useSheet();
  const [wasOpened, setWasOpened] = useState(false);
  if (!wasOpened) {
    setWasOpened(true);
    sheet.open();
  }
  return <OnBoardingModals updateMode loginModalState={sheet} />;
}

test('a patient changes the phone number in the same sheet', async () => {
  renderIn('ar', <Host />);
  await screen.findByText(strings.UpdateMobileNumber);
  expect(screen.queryByText(strings.signInByEmail)).toBeNull();
  await write(strings.signInPhoneField, '0500000001');
  await press(strings.continue);
  await press(strings.VerificationViaWhatsapp);
  await screen.findByText(strings.numberVerification);
  await waitFor(async () => expect(await service.requests('api/auth/send-otp')).toHaveLength(2));
  await service.fail({ path: 'api/patients/:id', method: 'PATCH', status: 0, times: 1 });
  await write(strings.signInCodeField, '1234');
  await screen.findByText(strings.someThingWentWrong);
  await press(strings.confirm);
  await screen.findByText(strings.updatePhoneSuccess);
  expect(await service.requests('api/auth/verify-otp')).toHaveLength(1);

  const number = { mobile: '500000001', countryCode: '966' };
  expect(store.getState().auth.user!.user).toMatchObject(number);
  expect((await service.requests('api/patients/:id')).at(-1)).toMatchObject({
    method: 'PATCH',
    body: number,
  });
  await press(strings.done2);
  await sheetsAreGone();
});
