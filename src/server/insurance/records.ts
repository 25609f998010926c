import { asList, asLocalText, asNumber, asRecord, asText, type LocalText } from '@/server/app-types';
import { readTime } from '@/server/app-types/read-page';

export type InsurancePolicyRecord = {
  /** What the other requests take as `cchi`. */
  _id: string;
  insuranceCompanyName: string;
  /** Milliseconds since 1970, or a date in words. */
  expiryDate: string | number;
  /** The patient's, as the insurer was told. Empty if the server doesn't say. */
  maritalStatus: string;
  occupation: string;
  insurancePlan: { memberCardId: string; payerNphiesId: string; patientShare: number | undefined };
};

/** Both are missing until the insurer has answered. The record is useless then. */
export type InsuranceEligibilityRecord = { patientShare?: number; maxAmountPaidByPatient?: number };

/** Whether the insurer has said what the patient pays. */
export const isComplete = (
  eligibility: InsuranceEligibilityRecord | undefined,
): eligibility is Required<InsuranceEligibilityRecord> =>
  eligibility?.patientShare !== undefined && eligibility.maxAmountPaidByPatient !== undefined;

export type InsuranceMedicalService = { _id: string; code: string; price: number; text: LocalText };
export type PreAuthorizationRequestRecord = {
  _id: string;
  status: string;
  transactionId: string;
  payerId: string;
};
/** The insurer takes a symptom only as the server gave it, so the form sends `record`. */
export type InsuranceSymptomRecord = {
  _id: string;
  code: string;
  name: LocalText;
  record: Record<string, unknown>;
};

export type PolicyHolder = { maritalStatus: string; occupation: string };
export type InsuranceLink = PolicyHolder & ({ systemType: number } | { membershipNo: string });

export type InsuranceData = {
  chiefComplain: string;
  /** The `record` of the symptom that was chosen. */
  insuranceSymptom?: InsuranceSymptomRecord['record'];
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
    maritalStatus: asText(policy.maritalStatus),
    occupation: asText(policy.occupation),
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

/** A service without a price would look free, so it is left out. */
export const readMedicalServices = (value: unknown): InsuranceMedicalService[] =>
  asList(asRecord(value).data, asRecord).flatMap(({ _id, code, price, text }) =>
    asNumber(price, NaN) >= 0
      ? [{ _id: asText(_id), code: asText(code), price: asNumber(price), text: asLocalText(text) }]
      : [],
  );

export function readApproval(value: unknown): PreAuthorizationRequestRecord {
  const { _id, status, transactionId, payerId } = asRecord(value);
  return {
    _id: asText(_id),
    status: asText(status),
    transactionId: asText(transactionId),
    payerId: asText(payerId),
  };
}

export function readSymptom(value: unknown): InsuranceSymptomRecord {
  const record = asRecord(value);
  const { _id, code, name } = record;
  return { _id: asText(_id), code: asText(code), name: asLocalText(name), record };
}
