import { type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { envConfig } from '@/foundation/env-config';
import { storage } from '@/foundation/storage';
import { type AuthSession, type PatientUser } from '@/foundation/store';
import { cleanUndefinedElement } from '@/foundation/text/clean-undefined-element';
import { platformName } from '@/platform/device';
import { asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { mapped } from '@/server/failures';

type Phone = { mobile: string; countryCode: string };
type Missing = null | undefined;

type CodeRequest = Phone & {
  authMethod: 'regular';
  userType: 'patient';
  deviceType: string;
  language: 'ar' | 'en';
  sendViaWhatsApp: boolean;
  deviceId: string;
  deviceToken?: string | Missing;
  token?: string | Missing;
  voipToken?: string | Missing;
};

type CodeCheck = Phone & {
  otp: string;
  userType: 'patient';
  deviceToken?: string | Missing;
  agent?: 'mobile';
  referralKey?: string | Missing;
  deviceId?: string;
  /** The patient lets the support service into a chat. */
  chatAccessRequest?: true;
};

export type NewProfile = {
  name: string;
  email: string;
  communicationChannel: ('WHATSAPP' | 'SMS')[];
  promocode?: string;
  deviceId?: string;
};

/** Reads a code check's reply as a session. A new patient's has no `name`, an access request's no id. */
export function readSession(body: unknown): AuthSession {
  const record = asRecord(body);
  const user = asRecord(record.user);
  return {
    ...record,
    access_token: asText(record.access_token),
    user: { ...user, id: asText(user.id) || asText(user._id) } as PatientUser,
  };
}

const withSession = (reply: AxiosResponse<unknown>) => ({ ...reply, data: readSession(reply.data) });

/** Sending a code costs money, so the server checks that it is the app that asks. */
const withCodeToken = <Fields extends object>(fields: Fields) => ({
  ...fields,
  TWILIO_TOKEN: envConfig.TWILIO_TOKEN,
});

export const loginAPI = (fields: CodeRequest) =>
  http.post('api/auth', withCodeToken(cleanUndefinedElement(fields)));

export const verifyCode = async (fields: CodeCheck) =>
  withSession(await mapped(http.post<unknown>('api/verify', fields)));

export type EmailLogin = { email: string; password: string };

/** Signs an existing patient in without a code. */
export async function loginByEmail({ email, password }: EmailLogin) {
  const { data } = await http.post<unknown>('api/patients/login', {
    email: email.trim(),
    password,
    agent: 'mobile',
    deviceToken: storage.getString('fcmToken'),
    voipToken: storage.getString('push-token'),
    deviceType: platformName,
  });
  return readSession(data);
}

export const ResendCodeAPI = (fields: Phone) => http.post('api/otp/resend', withCodeToken(fields));

export const ChangeVerifyMethodAPI = (fields: Phone & { sendViaWhatsApp: boolean; ticketId?: string }) =>
  http.post('api/otp/resend', withCodeToken(fields));

export const updatePhoneAPI = (fields: Phone & { sendViaWhatsApp: boolean; isAndroid: boolean }) =>
  http.post('api/auth/send-otp', cleanUndefinedElement(fields));

export const verifyCodeUpdateApi = (fields: Phone & { otp: string }) =>
  mapped(http.post<unknown>('api/auth/verify-otp', fields));

/** `config` carries the "Basic" authorization of the patient who is not signed in yet. */
export const CompleteProfileAPI = (body: NewProfile, config: AxiosRequestConfig) =>
  http.post<unknown>('api/profile/complete', body, config);

/** Signing out waits for this request, so it must end soon on a weak connection. */
export const LogOutUserAPI = (deviceId: string) =>
  http.get(path`api/logout?deviceId=${deviceId}`, { timeout: 5000 });

export const getAppSettings = async () =>
  (await http.get<unknown>('/api/app-settings', { headers: { 'app-version': 'v6' } })).data;
