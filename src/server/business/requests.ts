import { envConfig } from '@/foundation/env-config';
import { asRecord, asText, type Fields } from '@/server/app-types';
import { http, path } from '@/server/client';
import { mapped } from '@/server/failures';
import { type BusinessRequest, type OrganizationRequest } from './records';

type Inputs<Body> = { inputs: Body };
type CompanyCode = { companyId: string; verificationCode: string };

const codeQuery = ({ verificationCode, companyId }: CompanyCode) =>
  path`?verificationCode=${verificationCode}&companyId=${companyId}`;

const body = async (request: Promise<{ data: unknown }>): Promise<Fields> =>
  asRecord((await mapped(request)).data);

export const verifyCompanyCodeApi = ({ inputs }: Inputs<CompanyCode>) =>
  body(http.get(`v2.0/api/employee/check-verification-code-existence${codeQuery(inputs)}`));

export const verifyCompanyEmailApi = ({ inputs }: Inputs<{ companyId: string; email: string }>) => {
  const { companyId, email } = inputs;
  return body(http.post('v2.0/api/employee/send-verification-email', { companyId, email, resendCode: true }));
};

export const verifyCompanyEmailCodeApi = ({ inputs }: Inputs<CompanyCode>) =>
  body(http.post(`v2.0/api/employee/verify-email-verification-code${codeQuery(inputs)}`));

/** Whose employee the holder of such a token is. Companies send it to their people in a link. */
export const verifyEmployeeTokenApi = async (token: string) => {
  const { company } = await body(http.get(path`v2.0/api/employee/token-verification?token=${token}`));
  return asText(company);
};

export type EmployeeRegistration = {
  email: string;
  appointmentsCountPerUser: string;
  familyMembersCount: string;
  companyId: string;
};

/** Goes to the business portal, with the patient's own headers. */
export const verifyCompanyEmployeeApi = ({ inputs }: Inputs<EmployeeRegistration>) => {
  const { companyId, ...employee } = inputs;
  const registration = { employees: [employee], company: companyId };
  return body(http.post(`${envConfig.HALVIO_INTERNAL}api/employee`, registration, { baseURL: '' }));
};

export const AddHalvioBuessinessSuggetion = async (suggestion: BusinessRequest) =>
  (await http.post<unknown>('v2.0/api/business-requests', suggestion)).data;

export const AddOrganizationSuggetion = async (suggestion: OrganizationRequest) =>
  (await http.post<unknown>('v2.0/api/business-requests/organizations', suggestion)).data;

export const verifyOrganizationEmailApi = ({
  inputs,
}: Inputs<{ organizationId: string; email: string; resendCode?: boolean }>) => {
  const { organizationId, email, resendCode = false } = inputs;
  return body(http.post('v2.0/api/organizations/associates/send-otp', { organizationId, email, resendCode }));
};

export const verifyOrganizationEmailCodeApi = ({
  inputs,
}: Inputs<{ organizationId: string; otp: string }>) => {
  const { organizationId, otp } = inputs;
  return body(http.post('v2.0/api/organizations/associates/verify-otp', { organizationId, otp }));
};
