import type { Upload } from '../bodies';
import { defineData, idOf, type Text } from '../records';
import { newToken } from '../tokens';
import { appSettings, remoteConfiguration } from './app-settings';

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
export const PATIENT_ID = idOf('patient');
export const PATIENT_PASSWORD = 'a-calm-day';

/** What a successful sign-in answers. */
export const sessionOf = (patient: Patient) => ({
  access_token: newToken(patient.id),
  user: patient,
  hasGeneralApprovalAck: patient.hasGeneralApprovalAck ?? false,
  hasRightsApprovalAck: patient.hasRightsApprovalAck ?? false,
});

const DAY = 86_400_000;

export default defineData(() => ({
  patients: [
    {
      id: PATIENT_ID,
      uniqueID: '204815',
      name: 'نورة القحطاني',
      email: 'noura@example.com',
      mobile: '512345678',
      countryCode: '966',
      country: 'SA',
      created_at: Date.now() - 64 * DAY,
      gender: 'female',
      date_of_birth: '14/03/1994',
      nationalIdVerified: false,
      isYaqeenVerified: false,
      communicationChannel: ['WHATSAPP'],
      joinedMaiList: true,
      hasGeneralApprovalAck: true,
      hasRightsApprovalAck: true,
      hasBasicPatientProfileData: true,
      hasAdditionalPatientProfileData: false,
      answeredPatientSurvey: false,
      viewedGuidingTips: true,
      isMoodOnboardingShown: true,
      isMoodReminderEnabled: false,
      shareMoodsWithConsultant: true,
      firstPaidAppointment: idOf('appointment', 'first paid'),
    },
  ] as Patient[],
  /** One-time codes sent and not used yet, newest last. */
  codes: [] as { mobile: string; countryCode: string; code: string; sentBy: 'SMS' | 'WhatsApp' }[],
  publicKeys: new Map<string, string>(),
  privateKeys: new Map<string, string>(),
  uploads: new Map<string, Upload>(),
  appSettings: appSettings(),
  remoteConfiguration: remoteConfiguration(),
}));
