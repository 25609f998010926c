import type { Upload } from '../bodies';
import { defineData, type Text } from '../records';
import { newToken } from '../tokens';
import { appSettings, remoteConfiguration } from './app-settings';
import { patients, personId } from './people';

/** The patient record as the main server keeps it. Screens store further fields in it by PATCH. */
export type Patient = {
  id: string;
  /** Missing until the profile of a new patient is complete. */
  name?: string;
  email?: string;
  mobile: string;
  /** The calling code without "+". */
  countryCode: string;
  country: string;
  /** Milliseconds since the epoch. */
  created_at: number;
  gender?: 'male' | 'female';
  date_of_birth?: string;
  communicationChannel?: string[];
  hasGeneralApprovalAck?: boolean;
  hasRightsApprovalAck?: boolean;
  encrypted?: boolean;
  [field: string]: unknown;
};

/** Who reads an answer, and in which language. */
export type Reader = { language: keyof Text; visitor?: Patient };

/** The patient to sign in with; tests and other domains give their records this owner. */
export const PATIENT_ID = personId('running');
export const PATIENT_PASSWORD = 'a-calm-day';

/** What a successful sign-in answers. */
export const sessionOf = (patient: Patient) => ({
  access_token: newToken(patient.id),
  user: patient,
  hasGeneralApprovalAck: patient.hasGeneralApprovalAck ?? false,
  hasRightsApprovalAck: patient.hasRightsApprovalAck ?? false,
});

export default defineData(() => ({
  patients: patients(),
  /** One-time codes, newest last. Used ones stay in the list without their code. */
  codes: [] as {
    mobile: string;
    countryCode: string;
    code?: string;
    sentBy: 'SMS' | 'WhatsApp';
    /** For a code with which customer service asks for more than a sign-in. */
    ticketId?: string;
  }[],
  publicKeys: new Map<string, string>(),
  privateKeys: new Map<string, string>(),
  uploads: new Map<string, Upload>(),
  appSettings: appSettings(),
  remoteConfiguration: remoteConfiguration(),
}));
