import { act, waitFor } from '@testing-library/react';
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

test('a company’s code makes the patient its member; a wrong one is told in words', async () => {
  const { result } = renderAccessor(() => ({
    list: server.useCompanies(),
    verify: server.useVerifyCompanyCode(),
  }));
  await waitFor(() => expect(result.current.list.data).toHaveLength(3));
  const companyId = result.current.list.data![0]!.id;
  const verify = (verificationCode: string) =>
    act(() =>
      result.current.verify.mutateAsync({ companyId, verificationCode }).catch((failure: Error) => failure),
    );
  expect(errorText(await verify('x'))).toBe('الرمز غير صحيح');
  expect(await verify('HALVIO24')).toMatchObject({ halvioBusinessVerified: true });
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

test('an organization’s people prove themselves by their work e-mail', async () => {
  const { result } = renderAccessor(server.useOrganizations);
  await waitFor(() => expect(result.current.data).toHaveLength(2));
  const { _id: organizationId, domainName, imageUrl } = result.current.data![0]!;
  expect(imageUrl).toBeTruthy();
  await server.verifyOrganizationEmailApi({ organizationId, email: `noura@${domainName}` });
  expect((await service.requests()).at(-1)!.body).toMatchObject({ resendCode: false });
  // The patient's record holds the id.
  expect(await server.verifyOrganizationEmailCodeApi({ organizationId, otp: '1234' })).toEqual({
    organization: organizationId,
  });
});

async function fetchCompanies() {
  const { result } = renderAccessor(server.useCompanies);
  await waitFor(() => expect(result.current.data).toBeDefined());
  return result.current.data!;
}
