import { path } from '@/server/client';
import { useCustomMutation, useCustomQuery, useScrollInfiniteQuery, useServerMutation } from '@/server/query';
import { readBusinessRate, readCompanies, readCompany, readOrganizations } from './records';
import {
  AddHalvioBuessinessSuggetion,
  AddOrganizationSuggetion,
  verifyCompanyCodeApi,
  verifyCompanyEmailApi,
  verifyCompanyEmailCodeApi,
  verifyCompanyEmployeeApi,
  verifyOrganizationEmailApi,
  verifyOrganizationEmailCodeApi,
} from './requests';

export const useCompanies = () =>
  useCustomQuery({ url: 'v2.0/api/companies', option: { select: readCompanies } });

export const useCompanyById = ({ companyId }: { companyId?: string }) =>
  useCustomQuery({
    url: path`v2.0/api/companies/${companyId ?? ''}`,
    enabled: Boolean(companyId),
    option: { select: readCompany },
  });

export const useOrganizations = () =>
  useCustomQuery({
    url: 'v2.0/api/organizations?ignoreLimit=true',
    option: { select: readOrganizations },
  });

export const useHalvioBusinessRates = () =>
  useScrollInfiniteQuery({ url: 'api/home-rates', limit: 10, shape: readBusinessRate });

/** Codes are typed by hand: a wrong one is told at once. */
const once = { retryCount: 0 };

export const useVerifyCompanyCode = () =>
  useCustomMutation({ url: 'GetVerificationCode', api: verifyCompanyCodeApi, ...once });
export const useVerifyCompanyEmail = () =>
  useCustomMutation({ url: 'GetVerificationCodeWithEmail', api: verifyCompanyEmailApi, ...once });
export const useVerifyCompanyEmailCode = () =>
  useCustomMutation({ url: 'GetVerificationEmailCode', api: verifyCompanyEmailCodeApi, ...once });
export const useVerifyCompanyEmployee = () =>
  useCustomMutation({ url: 'GetVerificationEmployee', api: verifyCompanyEmployeeApi, ...once });
export const useVerifyOraginazationEmail = () =>
  useCustomMutation({
    url: 'GetOrganizationVerificationCodeWithEmail',
    api: verifyOrganizationEmailApi,
    ...once,
  });
export const useVerifyOrganizationEmailCode = () =>
  useCustomMutation({
    url: 'GetVerificationOrganizationEmailCode',
    api: verifyOrganizationEmailCodeApi,
    ...once,
  });

export const useAddHalvioBuessinessSuggetion = () =>
  useServerMutation({ mutationFn: AddHalvioBuessinessSuggetion });
export const useAddOrganizationSuggetion = () => useServerMutation({ mutationFn: AddOrganizationSuggetion });
