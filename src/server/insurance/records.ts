import { asList, asLocalText, asNumber, asRecord, asText, type LocalText } from '@/server/app-types';
import { readTime } from '@/server/app-types/read-page';

export type InsurancePolicyRecord = {
  /** What the other requests take as `cchi`. */
  _id: string;
  insuranceCompanyName: string;
  /** Milliseconds since 1970, or a date in words. */
  expiryDate: string | number;
  insurancePlan: { memberCardId: string; payerNphiesId: string; patientShare: number | undefined };
};

/** Both are missing while the insurer has not answered; the record is of no use then. */
export type InsuranceEligibilityRecord = { patientShare?: number; maxAmountPaidByPatient?: number };

export type InsuranceMedicalService = { _id: string; code: string; price: number; text: LocalText };
export type PreAuthorizationRequestRecord = {
  _id: string;
  status: string;
  transactionId: string;
  payerId: string;
};
type InsuranceSymptom = { _id: string; code: string; name: string };

export type PolicyHolder = { maritalStatus: string; occupation: string };
export type InsuranceLink = PolicyHolder & ({ systemType: number } | { membershipNo: string });

export type InsuranceData = {
  chiefComplain: string;
  insuranceSymptom?: InsuranceSymptom;
  durationOfIllness?: number | string;
  durationOfIllnessUnit?: string;
  /** Whole years. */
  age: number;
  /** "YYYY-MM-DD". */
  dob: string;
};

const amount = (value: unknown) => (typeof value === 'number' ? value : undefined);

export function readPolicy(value: unknown): InsurancePolicyRecord {
  const policy = asRecord(value);
  const plan = asRecord(policy.insurancePlan);
  return {
    _id: asText(policy._id),
    insuranceCompanyName: asText(policy.insuranceCompanyName),
    expiryDate: readTime(policy.expiryDate),
    insurancePlan: {
      memberCardId: asText(plan.memberCardId),
      payerNphiesId: asText(plan.payerNphiesId),
      patientShare: amount(plan.patientShare),
    },
  };
}

export function readEligibility(value: unknown): InsuranceEligibilityRecord {
  const { patientShare, maxAmountPaidByPatient } = asRecord(value);
  return { patientShare: amount(patientShare), maxAmountPaidByPatient: amount(maxAmountPaidByPatient) };
}

export const readMedicalServices = (value: unknown): InsuranceMedicalService[] =>
  asList(asRecord(value).data, (entry) => {
    const { _id, code, price, text } = asRecord(entry);
    return { _id: asText(_id), code: asText(code), price: asNumber(price), text: asLocalText(text) };
  });

export function readApproval(value: unknown): PreAuthorizationRequestRecord {
  const { _id, status, transactionId, payerId } = asRecord(value);
  return {
    _id: asText(_id),
    status: asText(status),
    transactionId: asText(transactionId),
    payerId: asText(payerId),
  };
}

export function readSymptom(value: unknown): InsuranceSymptom {
  const { _id, code, name } = asRecord(value);
  return { _id: asText(_id), code: asText(code), name: asText(name) };
}
