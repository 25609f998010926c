import { envConfig } from '@/foundation/env-config';
import { asRecord, asText, type Fields } from '@/server/app-types';
import { http, path } from '@/server/client';
import { mapped } from '@/server/failures';
import { type BusinessRequest, type OrganizationRequest, readFamilyCodes } from './records';

type CompanyCode = { companyId: string; verificationCode: string };

const codeQuery = ({ verificationCode, companyId }: CompanyCode) =>
  path`?verificationCode=${verificationCode}&companyId=${companyId}`;

const body = async (request: Promise<{ data: unknown }>): Promise<Fields> =>
  asRecord((await mapped(request)).data);

export const verifyCompanyCodeApi = (code: CompanyCode) =>
  body(http.get(`v2.0/api/employee/check-verification-code-existence${codeQuery(code)}`));

export const verifyCompanyEmailApi = ({ companyId, email }: { companyId: string; email: string }) =>
  body(http.post('v2.0/api/employee/send-verification-email', { companyId, email, resendCode: true }));

export const verifyCompanyEmailCodeApi = (code: CompanyCode) =>
  body(http.post(`v2.0/api/employee/verify-email-verification-code${codeQuery(code)}`));

/** Tells whose employee the holder of this token is. Companies send it to their people in a link. */
export const verifyEmployeeTokenApi = async (token: string) => {
  const { company } = await body(http.get(path`v2.0/api/employee/token-verification?token=${token}`));
  return asText(company);
};

/** An employee's codes for the family, without the employee's own. Nobody gets another employee's codes. */
export async function getFamilyCodes({ companyId, patientId }: { companyId: string; patientId: string }) {
  const address = path`v2.0/api/companies/${companyId}/patients/${patientId}/codes`;
  const codes = readFamilyCodes((await http.get<unknown>(address)).data);
  const own = codes.find(({ isEmployee }) => isEmployee);
  return own?.patient === patientId ? codes.filter(({ isEmployee }) => !isEmployee) : [];
}

type EmployeeRegistration = {
  email: string;
  appointmentsCountPerUser: string;
  familyMembersCount: string;
  companyId: string;
};

/** Goes to the business portal, with the patient's own headers. */
export const verifyCompanyEmployeeApi = ({ companyId, ...employee }: EmployeeRegistration) => {
  const registration = { employees: [employee], company: companyId };
  return body(http.post(`${envConfig.HALVIO_INTERNAL}api/employee`, registration, { baseURL: '' }));
};

export const AddHalvioBuessinessSuggetion = async (suggestion: BusinessRequest) =>
  (await http.post<unknown>('v2.0/api/business-requests', suggestion)).data;

export const AddOrganizationSuggetion = async (suggestion: OrganizationRequest) =>
  (await http.post<unknown>('v2.0/api/business-requests/organizations', suggestion)).data;

type OrganizationEmail = { organizationId: string; email: string; resendCode?: boolean };

export const verifyOrganizationEmailApi = (address: OrganizationEmail) => {
  const { organizationId, email, resendCode = false } = address;
  return body(http.post('v2.0/api/organizations/associates/send-otp', { organizationId, email, resendCode }));
};

export const verifyOrganizationEmailCodeApi = (code: { organizationId: string; otp: string }) => {
  const { organizationId, otp } = code;
  return body(http.post('v2.0/api/organizations/associates/verify-otp', { organizationId, otp }));
};
