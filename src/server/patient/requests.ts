import { type AxiosRequestConfig } from 'axios';
import { notePatient } from '@/foundation/here';
import { type PatientUser, store } from '@/foundation/store';
import { asRecord, asText, type DeleteAccountReasons, type Fields } from '@/server/app-types';
import { HELD, http, path } from '@/server/client';
import { mapped } from '@/server/failures';
import { readPatientProfile } from './profile-record';

/** The patient's record as the server keeps it. */
type StoredPatient = Partial<PatientUser> & {
  hasGeneralApprovalAck?: boolean;
  hasRightsApprovalAck?: boolean;
};

/** Only the fields that change. */
export type PatientChange = Partial<StoredPatient> & Fields;

const patientAddress = (patientId: string) => path`api/patients/${patientId}`;

/** The server answers a change with a list of the one record. */
const readPatients = (body: unknown): StoredPatient[] => (Array.isArray(body) ? body : [body]).map(asRecord);

export const UpdatePatientProfileAPI = (patientId: string, change: PatientChange) =>
  http.patch<unknown>(patientAddress(patientId), change);

export const updatePatientApi = async (patientId: string, change: PatientChange) =>
  readPatients((await http.patch<unknown>(patientAddress(patientId), change, HELD)).data);

/** @deprecated Nothing uses it; take `updatePatientApi`. */
export const updateNotificationSettingsApi = updatePatientApi;

export const setPatientGoolsApi = async (
  patientId: string,
  change: PatientChange,
  config?: AxiosRequestConfig,
) => readPatients((await mapped(http.patch<unknown>(patientAddress(patientId), change, config))).data);

export const answerPatentSurveyApi = ({ id, body }: { id: string; body: PatientChange }) =>
  mapped(updatePatientApi(id, body));

/** Without a value the server switches the subscription to the other state. */
export const setEmailSubscribtion = (subscribe: boolean | void) =>
  http.put<unknown>('api/patients/toggle-maillist', { subscribe });

/** Who takes responsibility for the sessions: the patient, or a guardian. */
export type GeneralApproval = {
  responsibleType: string;
  responsibleName?: string;
  responsibleRelation?: string;
  realPatientName?: string;
  emergencyPhone?: string;
  emergencyRelativeName?: string;
  emergencyRelativeType?: string;
  /** The member whom the approval is given for. */
  familyMember?: string;
};

export const setGeneralApprovalApi = async (approval: GeneralApproval) =>
  (await http.put<unknown>('v2.0/api/general-approval', approval, HELD)).data;

export async function getPatintProfileData() {
  const { data } = await http.get<unknown>('v2.0/api/patient/patientProfile');
  return { data: readPatientProfile(asRecord(data).data) };
}

export type AccountDeletion = {
  reason: DeleteAccountReasons;
  sharedDeletionWithConsultant?: boolean;
  otherReason?: string;
};

export async function deleteAccountAPI({ userId, body }: { userId: string; body: AccountDeletion }) {
  const address = `${patientAddress(userId)}/soft-delete`;
  return (await mapped(http.delete<unknown>(address, { params: body }))).data;
}

export const GetUserReferralSettings = () => http.get<unknown>('api/referraSettings');

/** Reads the link with which the patient invites others, and keeps it in the store. False if that fails. */
export async function getMyReferralLink(): Promise<{ referralKey: string } | false> {
  const isSamePatient = notePatient();
  try {
    const referralKey = asText(asRecord((await http.get<unknown>('api/referralLink')).data).referralKey);
    if (referralKey && isSamePatient()) {
      store.dispatch({ type: 'set-my-referral-key-link', payload: referralKey });
    }
    return { referralKey };
  } catch {
    return false;
  }
}
