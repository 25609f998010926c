import {
  asFlag,
  asList,
  asLocalText,
  asRecord,
  asText,
  type Fields,
  localText,
  type LocalText,
} from '@/server/app-types';

export type CompanyRecord = Fields & {
  _id: string;
  id: string;
  name: string;
  /** The name in each language. Many companies only have the one above. */
  nameV2?: LocalText;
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
  /** The part of the employees' addresses after the "@". */
  domainName: string;
  /** The logo's file under the server's assets. */
  imageUrl: string;
  imageBlurhash: string;
};

export type FamilyCodeRecord = {
  verificationCode: string;
  used: boolean;
  /** The employee's own entry, which names whose codes these are. */
  isEmployee: boolean;
  patient: string;
};

export type BusinessRateRecord = { patient: { name: string }; created_at: string; details: string };

export type BusinessRequest = {
  companyName: string;
  employeeName: string;
  jobDescription: string;
  employeesCount: string;
  phone: string;
  email: string;
  reachedVia: 'EMAIL' | 'FRIEND' | 'TWITTER' | 'GOOGLE' | 'HALVIO_EMPLOYEES';
};

export type OrganizationRequest = {
  organizationName: string;
  phone: string;
  email: string;
};

export function readCompany(value: unknown): CompanyRecord {
  const company = asRecord(value);
  const id = asText(company._id) || asText(company.id);
  return {
    ...company,
    _id: id,
    id,
    name: asText(company.name),
    nameV2: asText(asRecord(company.nameV2).ar) ? asLocalText(company.nameV2) : undefined,
    supportVerificationCodesRequests: asFlag(company.supportVerificationCodesRequests),
  };
}

/** As the patient reads it. */
export const companyName = ({ name, nameV2 }: Pick<CompanyRecord, 'name' | 'nameV2'>) =>
  localText(nameV2) || name;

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

export const readFamilyCodes = (value: unknown): FamilyCodeRecord[] =>
  asList(asRecord(value).data, (entry) => {
    const { verificationCode, used, isEmployee, patient } = asRecord(entry);
    return {
      verificationCode: asText(verificationCode),
      used: asFlag(used),
      isEmployee: asFlag(isEmployee),
      patient: asText(patient),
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
