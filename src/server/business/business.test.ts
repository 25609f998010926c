import { act, waitFor } from '@testing-library/react';
import { signedInPatient } from '@/foundation/here';
import { type AuthSession, store } from '@/foundation/store';
import { errorText } from '@/server/failures';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const company = 'a'.repeat(24);

testRequests(service, {
  'the first e-mail already counts as a resend': [
    () => server.verifyCompanyEmailApi({ companyId: company, email: 'a@b.co' }),
    {
      method: 'POST',
      path: 'v2.0/api/employee/send-verification-email',
      body: { companyId: company, email: 'a@b.co', resendCode: true },
    },
  ],
  'a typed code can’t reach another address': [
    () => server.verifyCompanyCodeApi({ companyId: company, verificationCode: '1&companyId=2' }),
    {
      path: 'v2.0/api/employee/check-verification-code-existence',
      query: { verificationCode: '1&companyId=2', companyId: company },
    },
  ],
});

test('a company’s own code makes the patient its member, and another company’s code is refused in words', async () => {
  const [nakhla, rimal] = await fetchCompanies();
  const { result } = renderAccessor(server.useVerifyCompanyCode);
  const verify = (companyId: string, verificationCode: string) =>
    act(() => result.current.mutateAsync({ companyId, verificationCode }).catch((failure: Error) => failure));
  expect(errorText(await verify(rimal!.id, 'NAKHLA24'))).toBe('الرمز غير صحيح');
  expect(signedInPatient()?.company).toBeUndefined();
  await verify(nakhla!.id, 'NAKHLA24');
  expect(signedInPatient()).toMatchObject({ company: nakhla!.id, halvioBusinessVerified: true });
});

test('a code that an employee has passed on works once, and then shows as used', async () => {
  const [{ id: companyId } = { id: '' }] = await fetchCompanies();
  const codesOf = async () => {
    const relative = store.getState().auth.user!;
    const session = (await service.session('employee')) as AuthSession;
    store.dispatch({ type: 'auth-user', payload: session });
    const codes = await server.getFamilyCodes({ companyId, patientId: session.user.id! });
    store.dispatch({ type: 'auth-user', payload: relative });
    return codes.map(({ verificationCode, used }) => `${verificationCode} ${used ? 'used' : 'free'}`);
  };
  expect(await codesOf()).toEqual(['NAK-4822 used', 'NAK-4823 free', 'NAK-4824 free']);
  const code = { companyId, verificationCode: 'NAK-4823' };
  expect(await server.verifyCompanyCodeApi(code)).toMatchObject({ halvioBusinessVerified: true });
  await expect(server.verifyCompanyCodeApi(code)).rejects.toThrow();
  expect(await codesOf()).toEqual(['NAK-4822 used', 'NAK-4823 used', 'NAK-4824 free']);
});

test('nobody gets another employee’s codes, and none gets the employee’s own one', async () => {
  const own = { verificationCode: 1, isEmployee: true, patient: 'me' };
  const body = { data: [{ verificationCode: 2 }, own, { ...own, patient: 'other' }] };
  await service.fail({ path: 'v2.0/api/companies/:id/patients/:patient/codes', status: 200, body });
  const codesOf = (patientId: string) => server.getFamilyCodes({ companyId: company, patientId });
  expect(await codesOf('me')).toMatchObject([{ verificationCode: '2', used: false }]);
  expect(await codesOf('other')).toEqual([]);
});

test('an employee is registered with the portal, not with the main server', async () => {
  const [{ id } = { id: '' }] = await fetchCompanies();
  const employee = { email: 'a@b.co', appointmentsCountPerUser: '1', familyMembersCount: '0' };
  await server.verifyCompanyEmployeeApi({ ...employee, companyId: id });
  expect((await service.requests()).at(-1)).toMatchObject({
    method: 'POST',
    path: '/portal/api/employee',
    body: { employees: [employee], company: id },
  });
});

test('an organization’s code works only for that one, and a reply without a name changes nothing', async () => {
  const { result } = renderAccessor(() => ({
    list: server.useOrganizations(),
    verify: server.useVerifyOrganizationEmailCode(),
  }));
  await waitFor(() => expect(result.current.list.data).toBeDefined());
  const [{ _id: organizationId, domainName } = { _id: '', domainName: '' }, other] =
    result.current.list.data!;
  await server.verifyOrganizationEmailApi({ organizationId, email: `noura@${domainName}` });
  expect((await service.requests()).at(-1)!.body).toMatchObject({ resendCode: false });
  const verify = (id: string) =>
    act(() => result.current.verify.mutateAsync({ organizationId: id, otp: '1234' }).catch(() => 'refused'));
  expect(await verify(other!._id)).toBe('refused');
  await verify(organizationId);
  expect(signedInPatient()?.organization).toBe(organizationId);

  await service.fail({ path: 'v2.0/api/organizations/associates/verify-otp', status: 200, body: {} });
  await verify(organizationId);
  expect(signedInPatient()?.organization).toBe(organizationId);
});

test('a reply that comes after the sign-out doesn’t sign the patient in again', async () => {
  const [{ id: companyId } = { id: '' }] = await fetchCompanies();
  const { result } = renderAccessor(server.useVerifyCompanyCode);
  const path = 'v2.0/api/employee/check-verification-code-existence';
  await service.fail({ path, delayMs: 500 });
  let reply: Promise<unknown>;
  act(() => void (reply = result.current.mutateAsync({ companyId, verificationCode: 'NAKHLA24' })));
  await waitFor(async () => expect(await service.requests(path)).toHaveLength(1));
  act(() => void store.dispatch({ type: 'auth-reset' }));
  await act(async () => expect(await reply).toMatchObject({ halvioBusinessVerified: true }));
  expect(signedInPatient()).toBeUndefined();
});

async function fetchCompanies() {
  const { result } = renderAccessor(server.useCompanies);
  await waitFor(() => expect(result.current.data).toBeDefined());
  return result.current.data!;
}
