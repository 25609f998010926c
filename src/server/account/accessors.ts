import { type AxiosRequestConfig } from 'axios';
import { keyOf, useServerMutation, useServerQuery } from '@/server/query';
import { readAppSettings } from './app-settings';
import {
  ChangeVerifyMethodAPI,
  CompleteProfileAPI,
  getAppSettings,
  loginAPI,
  loginByEmail,
  LogOutUserAPI,
  type NewProfile,
  ResendCodeAPI,
  updatePhoneAPI,
  verifyCode,
  verifyCodeUpdateApi,
} from './requests';

export const appSettingsKey = keyOf('app-settings');

export const useAppSettings = () =>
  useServerQuery({ queryKey: appSettingsKey(), queryFn: getAppSettings, select: readAppSettings });

export const useLogin = () => useServerMutation({ mutationFn: loginAPI });
export const useEmailLoginRequest = () => useServerMutation({ mutationFn: loginByEmail });
export const useVerifyCode = () => useServerMutation({ mutationFn: verifyCode });
export const useResendCodeAPI = () => useServerMutation({ mutationFn: ResendCodeAPI });
export const useChangeVerifyMethod = () => useServerMutation({ mutationFn: ChangeVerifyMethodAPI });
export const useUpdatePhoneRquest = () => useServerMutation({ mutationFn: updatePhoneAPI });
export const useVerifyCodeUpdate = () => useServerMutation({ mutationFn: verifyCodeUpdateApi });

export const useCompleteProfile = () =>
  useServerMutation({
    mutationKey: [''],
    mutationFn: ({ BODY, config }: { BODY: NewProfile; config: AxiosRequestConfig }) =>
      CompleteProfileAPI(BODY, config),
  });

/** @deprecated Nothing uses it; take `logout`. */
export const useLogout = (deviceId: string) =>
  useServerQuery({
    queryKey: ['logout', deviceId],
    queryFn: () => LogOutUserAPI(deviceId),
    meta: { persist: false },
  });
