import { path } from '@/server/client';
import { fetcher, fetchPage, usePagedQuery, useServerMutation, useServerQuery } from '@/server/query';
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

export const useVerifyCompanyCode = () =>
  useServerMutation({ mutationKey: ['GetVerificationCode'], mutationFn: verifyCompanyCodeApi });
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
    mutationFn: verifyOrganizationEmailCodeApi,
  });

export const useAddHalvioBuessinessSuggetion = () =>
  useServerMutation({ mutationFn: AddHalvioBuessinessSuggetion });
export const useAddOrganizationSuggetion = () => useServerMutation({ mutationFn: AddOrganizationSuggetion });
