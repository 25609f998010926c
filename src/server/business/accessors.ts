import { patientId } from '@/foundation/here';
import { path } from '@/server/client';
import { updateStoredPatient } from '@/server/patient/save-patient';
import {
  fetcher,
  fetchPage,
  privateReply,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { type Fields } from '@/server/app-types';
import { readBusinessRate, readCompanies, readCompany, readOrganizations } from './records';
import {
  AddHalvioBuessinessSuggetion,
  AddOrganizationSuggetion,
  getFamilyCodes,
  verifyCompanyCodeApi,
  verifyCompanyEmailApi,
  verifyCompanyEmailCodeApi,
  verifyCompanyEmployeeApi,
  verifyOrganizationEmailApi,
  verifyOrganizationEmailCodeApi,
} from './requests';

export const useCompanies = () =>
  useServerQuery({
    queryKey: ['companies'],
    queryFn: () => fetcher('v2.0/api/companies'),
    select: readCompanies,
  });

export const useCompanyById = ({ companyId }: { companyId?: string }) =>
  useServerQuery({
    queryKey: ['company', companyId],
    queryFn: () => fetcher(path`v2.0/api/companies/${companyId ?? ''}`),
    enabled: Boolean(companyId),
    select: readCompany,
  });

export const useOrganizations = () =>
  useServerQuery({
    queryKey: ['organizations'],
    queryFn: () => fetcher('v2.0/api/organizations?ignoreLimit=true'),
    select: readOrganizations,
  });

export const useHalvioBusinessRates = () =>
  usePagedQuery({
    queryKey: ['business-rates'],
    loadPage: (page) => fetchPage('api/home-rates', page),
    shape: readBusinessRate,
  });

type FamilyOf = { companyId?: string | null; patientId?: string };

/** An employee's codes for the family. They are worth money, so a browser doesn't store them. */
export const useFamilyCodes = ({ companyId, patientId }: FamilyOf) =>
  useServerQuery({
    queryKey: ['family-codes', companyId, patientId],
    queryFn: () => getFamilyCodes({ companyId: companyId ?? '', patientId: patientId ?? '' }),
    enabled: Boolean(companyId && patientId),
    meta: privateReply,
  });

/**
 * If a check makes the patient a member, the store is changed here and not in the page: the page may be
 * closed by the time the reply comes, and the code may only work once.
 */
async function becomeMember(check: Promise<Fields>, changeIn: (reply: Fields) => Fields | false) {
  const id = patientId();
  const reply = await check;
  const change = changeIn(reply);
  if (id && change) updateStoredPatient(id, change);
  return reply;
}

export const useVerifyCompanyCode = () =>
  useServerMutation({
    mutationKey: ['GetVerificationCode'],
    mutationFn: (code: Parameters<typeof verifyCompanyCodeApi>[0]) =>
      becomeMember(
        verifyCompanyCodeApi(code),
        // The reply may leave out the company.
        (reply) => reply.halvioBusinessVerified === true && { ...reply, company: code.companyId },
      ),
  });
export const useVerifyCompanyEmail = () =>
  useServerMutation({ mutationKey: ['GetVerificationCodeWithEmail'], mutationFn: verifyCompanyEmailApi });
export const useVerifyCompanyEmailCode = () =>
  useServerMutation({ mutationKey: ['GetVerificationEmailCode'], mutationFn: verifyCompanyEmailCodeApi });
export const useVerifyCompanyEmployee = () =>
  useServerMutation({ mutationKey: ['GetVerificationEmployee'], mutationFn: verifyCompanyEmployeeApi });
export const useVerifyOraginazationEmail = () =>
  useServerMutation({
    mutationKey: ['GetOrganizationVerificationCodeWithEmail'],
    mutationFn: verifyOrganizationEmailApi,
  });
export const useVerifyOrganizationEmailCode = () =>
  useServerMutation({
    mutationKey: ['GetVerificationOrganizationEmailCode'],
    mutationFn: (code: Parameters<typeof verifyOrganizationEmailCodeApi>[0]) =>
      // A reply without an organization doesn't mean that the patient has none.
      becomeMember(
        verifyOrganizationEmailCodeApi(code),
        ({ organization }) => Boolean(organization) && { organization },
      ),
  });

export const useAddHalvioBuessinessSuggetion = () =>
  useServerMutation({ mutationFn: AddHalvioBuessinessSuggetion });
export const useAddOrganizationSuggetion = () => useServerMutation({ mutationFn: AddOrganizationSuggetion });
