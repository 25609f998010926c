import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Keyboard } from 'react-native';
import { signedInPatient } from '@/foundation/here';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { idOf } from '@local-service/records';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const CODE_CHECK = 'v2.0/api/employee/check-verification-code-existence';

/** A few of the local service's companies: a long list makes every look at the page slow. */
const few = [
  ['Nakhla Foods', true],
  ['Sahab Air', false],
  ['Clay House Builders', false],
].map(([name, supportVerificationCodesRequests]) => ({
  _id: idOf('company', String(name)),
  name,
  supportVerificationCodesRequests,
}));

async function openCompanies(body: object[] = few) {
  await service.fail({ path: 'v2.0/api/companies', status: 200, body });
  await openScreen('CompanyRedeem');
}

const row = (name: string) => screen.findByText(name);
const write = (text: string) =>
  fireEvent.change([...document.querySelectorAll('input')].at(-1)!, { target: { value: text } });
const field = (name: string) => screen.findByLabelText(name, { selector: 'input' });
const choose = async (company: string) => fireEvent.click(await row(company));

async function askForCode() {
  await choose('Nakhla Foods');
  await press(strings.continue);
  fireEvent.click(await screen.findByLabelText(strings.emailNotifications));
  await press(strings.continue);
  await field(strings.emailNotifications);
  write(' noura@nakhla.example.com ');
  await press(strings.validate);
  await field(strings.emaiVerifyCode);
}

test('the list stands in the order of its letters’ codes, and a search finds a name in either language', async () => {
  const companies = ['b', 'Zed', 'ألف', 'Abc', undefined].map((name, at) => ({ _id: String(at), name }));
  const shown = { _id: '9', name: 'Other', nameV2: { ar: 'اسم', en: 'Shown abc' } };
  await openCompanies([...companies, shown]);
  await row('Zed');
  const names = () =>
    screen.queryAllByText(/^(Abc|Shown abc|Zed|b|ألف)$/).map(({ textContent }) => textContent);
  expect(names()).toEqual(['Abc', 'Shown abc', 'Zed', 'b', 'ألف']);
  fireEvent.change(await field(strings.searchForCompany), { target: { value: ' aBC ' } });
  await waitFor(() => expect(names()).toEqual(['Abc', 'Shown abc']));
  fireEvent.change(await field(strings.searchForCompany), { target: { value: 'اسم' } });
  await waitFor(() => expect(names()).toEqual(['Shown abc']));
});

test('while the patient types, the first tap on a company only closes the keyboard', async () => {
  await openCompanies();
  const isUp = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  const close = jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => isUp.mockReturnValue(false));
  await choose('Nakhla Foods');
  expect(close).toHaveBeenCalled();
  expect(screen.queryByText(strings.continue)).toBeNull();
  await choose('Nakhla Foods');
  await screen.findByText(strings.continue);
  [isUp, close].forEach((spy) => spy.mockRestore());
});

test('a code whose answer got lost is sent again at once; after an accepted one only the registration is tried again', async () => {
  await openCompanies();
  await askForCode();
  const CHECK = 'v2.0/api/employee/verify-email-verification-code';
  await service.fail({ path: CHECK, status: 502, times: 1 });
  write('١٢٣٤');
  await press(strings.validate, 2);
  await screen.findByText(strings.codeMayBeUsedUp);
  fireEvent.click(await row(strings.resend));
  await waitFor(() => expect(screen.queryByRole('alert')).toBeNull());
  await service.fail({ path: '/portal/api/employee', status: 500, times: 1 });
  await press(strings.validate);
  await screen.findByText(strings.notConfirmed);
  await press(strings.validate);
  await field(strings.companyCode);
  expect(await service.requests(CHECK)).toHaveLength(2);
  const registered = await service.requests('/portal/api/employee');
  expect(registered.map(({ body }) => body)).toMatchObject(
    Array(2).fill({ employees: [{ email: 'noura@nakhla.example.com' }] }),
  );
});

test('a wrong code can be mended, and a right one leads to the company’s specialists', async () => {
  await openCompanies();
  await choose('Sahab Air');
  await press(strings.continue);
  await field(strings.companyCode);
  write('  ');
  await press(strings.validate);
  await screen.findByText(strings.required);
  write('NAKHLA24');
  await press(strings.validate);
  await screen.findByText('This code is wrong');
  write('SAHAB٢٤ ');
  expect(screen.queryByRole('alert')).toBeNull();
  await press(strings.validate);
  const welcome = () => screen.findByText(/^Welcome .* to Sahab Air$/);
  await welcome();
  // A code of the family works once, so nobody who is in is asked for it again.
  await press('Close');
  await choose('Sahab Air');
  await welcome();
  await press(strings.continue);
  await waitFor(() => expect(inFront()?.name).toBe('new-consultants-screen'));
  expect(inFront()?.params).toMatchObject({
    isCompanyConsultants: true,
    companyId: signedInPatient()?.company,
    isEmployee: false,
  });
});

test('a welcome that comes late counts only for the company that has checked', async () => {
  await openCompanies();
  await choose('Sahab Air');
  await press(strings.continue);
  await field(strings.companyCode);
  await service.fail({ path: CODE_CHECK, delayMs: 500, times: 1 });
  write('SAHAB24');
  await press(strings.validate, 2);
  await press('Close');
  await choose('Clay House Builders');
  await waitFor(() => expect(signedInPatient()?.halvioBusinessVerified).toBe(true));
  await act(() => new Promise((passed) => setTimeout(passed, 1500)));
  expect(screen.queryByText(/^Welcome/)).toBeNull();
  expect(await field(strings.companyCode)).toHaveProperty('value', '');
  expect(await service.requests(CODE_CHECK)).toHaveLength(1);
});

test('a late reply doesn’t lead back a patient who has gone further meanwhile', async () => {
  await openCompanies();
  await choose('Nakhla Foods');
  await press(strings.continue);
  fireEvent.click(await screen.findByLabelText(strings.emailNotifications));
  await press(strings.continue);
  await field(strings.emailNotifications);
  await service.fail({ path: 'v2.0/api/employee/send-verification-email', delayMs: 1500, times: 1 });
  write('noura@nakhla.example.com');
  await press(strings.validate);
  await press('Close');
  await choose('Nakhla Foods');
  fireEvent.click(await screen.findByLabelText(strings.companyCode));
  await press(strings.continue);
  await field(strings.companyCode);
  write('NAK');
  await act(() => new Promise((passed) => setTimeout(passed, 2000)));
  expect(await field(strings.companyCode)).toHaveProperty('value', 'NAK');
});

test('after a sign-out nobody’s work address is registered', async () => {
  await openCompanies();
  await askForCode();
  const CHECK = 'v2.0/api/employee/verify-email-verification-code';
  const answer = await service.hold({ path: CHECK });
  write('1234');
  await press(strings.validate);
  await waitFor(async () => expect(await service.requests(CHECK)).toHaveLength(1));
  act(() => void store.dispatch({ type: 'auth-reset' }));
  await answer();
  await act(() => new Promise((passed) => setTimeout(passed, 700)));
  expect(await service.requests('/portal/api/employee')).toEqual([]);
});

test('the notice comes until it was read; then the sheet opens where that company begins', async () => {
  await openCompanies();
  await choose('Nakhla Foods');
  await screen.findByText(strings.completePrivacy);
  await press('Close');
  await waitFor(() => expect(screen.queryByText(strings.completePrivacy)).toBeNull());
  await askForCode();
  await press('Close');
  await choose('Nakhla Foods');
  // What was chosen before is still chosen.
  const method = await screen.findByLabelText(strings.emailNotifications);
  expect(method.getAttribute('aria-checked')).toBe('true');
  await press('Close');
  await choose('Sahab Air');
  await field(strings.companyCode);
});
