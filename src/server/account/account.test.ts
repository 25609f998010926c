import { act, waitFor } from '@testing-library/react';
import { useUserId } from '@/foundation/here';
import { BadRequestError, errorText } from '@/server/failures';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import { useAppSettings, useVerifyCode } from '.';
import { readAppSettings } from './app-settings';
import * as requests from './requests';

const service = signedInService();
const phone = { mobile: '512345678', countryCode: '966' };
const TWILIO_TOKEN = 'local-one-time-code-token';

const codeRequest = {
  ...phone,
  authMethod: 'regular',
  userType: 'patient',
  deviceType: 'android',
  language: 'ar',
  sendViaWhatsApp: false,
  deviceId: 'device',
} as const;

testRequests(service, {
  'asking for a code leaves out what this device lacks': [
    () => requests.loginAPI({ ...codeRequest, voipToken: undefined, token: null }),
    { method: 'POST', path: 'api/auth', body: { ...codeRequest, TWILIO_TOKEN } },
  ],
  'asking for it again': [
    () => requests.ResendCodeAPI(phone),
    { method: 'POST', path: 'api/otp/resend', body: { ...phone, TWILIO_TOKEN } },
  ],
  'asking for it on the other channel': [
    () => requests.ChangeVerifyMethodAPI({ ...phone, sendViaWhatsApp: true }),
    { method: 'POST', path: 'api/otp/resend', body: { ...phone, sendViaWhatsApp: true, TWILIO_TOKEN } },
  ],
  'a new profile brings its own authorization': [
    () =>
      requests.CompleteProfileAPI(
        { name: 'Noura', email: '', communicationChannel: ['SMS'] },
        { headers: { Authorization: 'Basic temporary' } },
      ),
    { method: 'POST', path: 'api/profile/complete', headers: { authorization: 'Basic temporary' } },
  ],
  'signing out': [
    () => requests.LogOutUserAPI('a/b&c'),
    { path: 'api/logout', query: { deviceId: 'a/b&c' } },
  ],
  'the app settings': [
    () => requests.getAppSettings(),
    { path: 'api/app-settings', headers: { 'app-version': 'v6' } },
  ],
});

test('a code signs the patient in, and a wrong one says so', async () => {
  await requests.loginAPI(codeRequest);
  const { result } = renderAccessor(useVerifyCode);
  const check = (otp: string) => result.current.mutateAsync({ ...phone, otp, userType: 'patient' });

  const refusal = await act(() => check('0000').catch((error: unknown) => error));
  expect(refusal).toBeInstanceOf(BadRequestError);
  expect(errorText(refusal)).toBe('الرمز غير صحيح');

  const { data } = await act(() => check('1234'));
  expect(data).toMatchObject({ access_token: expect.any(String), user: { id: expect.any(String) } });
});

test('the settings have every field, whatever the server leaves out', async () => {
  const { result } = renderAccessor(() => ({ id: useUserId(), settings: useAppSettings() }));
  await waitFor(() => expect(result.current.settings.data?.allowedCountryCodes).toContain('966'));
  expect(result.current.id).toBeTruthy();

  expect(readAppSettings({ halvioBusinessTitle: { en: 'Business' }, forceUpdate: 1 })).toMatchObject({
    forceUpdate: true,
    enableZiridu: false,
    allowHalvioBusiness: true,
    halvioBusinessTitle: { ar: 'Business', en: 'Business' },
    instantAppointmentDuration: 30,
    generalAppointmentDuration: 15,
    dismissibleDurationLimit: 0,
    defectVersions: [],
    orgBannerImageUrl: { ar: '', en: '' },
  });
  expect(readAppSettings({ allowHalvioBusiness: false }).allowHalvioBusiness).toBe(false);
});
