import { asFlag, asList, asRecord, asText, type Fields } from '@/server/app-types';

export type CompanyRecord = Fields & {
  _id: string;
  id: string;
  name: string;
  nameV2?: unknown;
  logo?: string;
  imageUrl?: string;
  imageBlurhash?: string;
  /** The company's people may prove themselves by their work e-mail. */
  supportVerificationCodesRequests: boolean;
  planId?: { acceptedDuration?: { _id: string; duration: number } };
};

export type OrganizationRecord = Fields & {
  _id: string;
  name: string;
  /** What follows the "@" of its people's addresses. */
  domainName: string;
  /** The logo's file under the server's assets. */
  imageUrl: string;
  imageBlurhash: string;
};

export type BusinessRateRecord = { patient: { name: string }; created_at: string; details: string };

export type BusinessRequest = {
  companyName: string;
  employeeName: string;
  jobDescription: string;
  employeesCount: number | string;
  phone: string;
  email: string;
  reachedVia: 'EMAIL' | 'FRIEND' | 'TWITTER' | 'GOOGLE' | 'HALVIO_EMPLOYEES';
};

export type OrganizationRequest = {
  organizationName: string;
  phone: string;
  email: string;
  address: string;
};

export function readCompany(value: unknown): CompanyRecord {
  const company = asRecord(value);
  const id = asText(company._id) || asText(company.id);
  return {
    ...company,
    _id: id,
    id,
    name: asText(company.name),
    supportVerificationCodesRequests: asFlag(company.supportVerificationCodesRequests),
  };
}

export const readCompanies = (value: unknown) => asList(value, readCompany);

export const readOrganizations = (value: unknown): OrganizationRecord[] =>
  asList(asRecord(value).data, (entry) => {
    const organization = asRecord(entry);
    return {
      ...organization,
      _id: asText(organization._id),
      name: asText(organization.name),
      domainName: asText(organization.domainName),
      imageUrl: asText(organization.imageUrl) || asText(organization.logo),
      imageBlurhash: asText(organization.imageBlurhash),
    };
  });

export function readBusinessRate(value: unknown): BusinessRateRecord {
  const { patient, created_at, details } = asRecord(value);
  return {
    patient: { name: asText(asRecord(patient).name) },
    created_at: asText(created_at),
    details: asText(details),
  };
}
