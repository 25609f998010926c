import { fireEvent, screen } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { verifyCompanyCodeApi } from '@/server/business';
import { signedInService } from '@/server/testing';
import { openScreens, press } from '@/shell/testing';
import FamilyCodes from './FamilyCodes';

const service = signedInService();
const signIn = async (who: 'employee' | 'friend') => {
  const payload = await service.session(who);
  store.dispatch({ type: 'auth-user', payload });
  return payload.user;
};

test('a code that a relative has used since the card came shows as used once the sheet opens', async () => {
  const { company } = await signIn('employee');
  openScreens({ host: FamilyCodes });
  const card = () => screen.findByText(strings.familyCodes(2));
  await card();

  await signIn('friend');
  await verifyCompanyCodeApi({ companyId: String(company), verificationCode: 'NAK-4823' });
  await signIn('employee');
  fireEvent.click(await card());
  await screen.findByText(strings.UsedCodes(2));
  await screen.findByText(strings.AvailableCodes(1));
  expect(screen.getByLabelText('Copy: NAK-4823').getAttribute('aria-disabled')).toBe('true');
  await press('Copy: NAK-4824');
});

test('a patient without a company sends no request', async () => {
  openScreens({ host: FamilyCodes });
  await new Promise((passed) => setTimeout(passed, 100));
  expect(await service.requests()).toEqual([]);
});
