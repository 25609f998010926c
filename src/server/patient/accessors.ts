import { type AxiosRequestConfig } from 'axios';
import { asFlag, asList, asLocalText, asRecord, asText } from '@/server/app-types';
import { path } from '@/server/client';
import { fetcher, useServerMutation, useServerQuery } from '@/server/query';
import { answersAnew } from './profile-record';
import {
  answerPatentSurveyApi,
  deleteAccountAPI,
  getPatintProfileData,
  GetUserReferralSettings,
  type PatientChange,
  setEmailSubscribtion,
  setGeneralApprovalApi,
  setPatientGoolsApi,
  updateNotificationSettingsApi,
  updatePatientApi,
  UpdatePatientProfileAPI,
} from './requests';
import { saveProfile } from './save-profile';

export const useUpdatePatientProfile = (patientId: string) =>
  useServerMutation({ mutationFn: (change: PatientChange) => UpdatePatientProfileAPI(patientId, change) });

/** @deprecated Nothing uses it; take `savePatient`. */
export const useUpdatePatient = () =>
  useServerMutation({
    mutationFn: ({ patientId, body }: { patientId: string; body: PatientChange }) =>
      updatePatientApi(patientId, body),
  });

/** @deprecated Nothing uses it; take `savePatient`. */
export const useUpdateNotificationSettings = (patientId: string) =>
  useServerMutation({
    mutationFn: (change: PatientChange) => updateNotificationSettingsApi(patientId, change),
  });

export const useSetPatientHook = () =>
  useServerMutation({
    mutationFn: ({ id, BODY, config }: { id: string; BODY: PatientChange; config?: AxiosRequestConfig }) =>
      setPatientGoolsApi(id, BODY, config),
  });

export const useAnswerPatentSurvey = () =>
  useServerMutation({ mutationFn: answerPatentSurveyApi, repeats: 3 });

/** Never repeated: a server that only switches to the other state would switch back. */
export const useSetEmailSubscribtion = () => useServerMutation({ mutationFn: setEmailSubscribtion });
/** @deprecated Nothing uses it; take `setGeneralApprovalApi`. */
export const useSetGeneralApproval = () => useServerMutation({ mutationFn: setGeneralApprovalApi });
export const useDeleteAccount = () =>
  useServerMutation({ mutationKey: ['DELETE_ACCOUNT'], mutationFn: deleteAccountAPI });

/** `skip` is set when the questionnaire is about a family member. */
export const usePatientProfile = (skip?: boolean) =>
  useServerQuery({
    queryKey: ['patient-profile'],
    queryFn: getPatintProfileData,
    enabled: !skip,
    ...answersAnew,
  });

/** Saves answers to questions about the patient or a member of the family. */
export const useSaveProfile = () => useServerMutation({ mutationFn: saveProfile });

const readGoals = (body: unknown) =>
  asList(body, (value) => {
    const record = asRecord(value);
    return { ...record, _id: asText(record._id), name: asLocalText(record.name) };
  });

/** What patients can choose as their goals. */
export const useFindPatientGools = () =>
  useServerQuery({
    queryKey: ['patient-goals'],
    queryFn: () => fetcher('v2.0/api/patient/goals?ignoreLimit=true'),
    select: readGoals,
  });

/**
 * Which notifications the patient wants.
 * @deprecated Nothing uses it; take `usePatient`.
 */
export const useFindMyNotifactionInfo = ({ patientId }: { patientId?: string | null }) =>
  useServerQuery({
    queryKey: ['notifications-toggles', patientId],
    queryFn: () => fetcher(path`api/patients/notifications-toggles?patientId=${patientId ?? ''}`),
    enabled: Boolean(patientId),
    select: asRecord,
  });

const isReferralActive = (body: unknown) => asFlag(asRecord(body).referralSystemActive);

/** Whether patients can invite each other at the moment. */
export const useUserReferralSettings = (enabled?: boolean) =>
  useServerQuery({
    queryKey: ['UserReferralSettings'],
    queryFn: async () => (await GetUserReferralSettings()).data,
    enabled: enabled !== false,
    select: isReferralActive,
  });
