import { type InternalAxiosRequestConfig } from 'axios';
import { envConfig } from '@/foundation/env-config';
import { store } from '@/foundation/store';
import { platformName } from '@/platform/device';
import { queryClient } from '@/server/query/query-client';
import { AppVersion, SERVER_PATH } from './addresses';
import { http } from './http';
import { noteRefusal } from './refusals';

const defaults = http.defaults.headers.common;

const storedToken = () => store.getState().auth.user?.access_token;
const storedLanguage = () => (store.getState().rtl.rtl ? 'ar' : 'en');

export function setBearerToken(token: string | undefined) {
  if (token) defaults.Authorization = `Bearer ${token}`;
  else delete defaults.Authorization;
}

function setLanguage(language: string) {
  defaults.language = language;
  defaults['accept-language'] = language;
}

/** Visitors without an account send the guest key, except to the "v2.0" addresses. */
function addGuestKey(request: InternalAxiosRequestConfig) {
  const guest = store.getState().utils.noLoginUser;
  if (guest && !request.url?.includes('v2.0') && !request.headers.has('Authorization')) {
    request.headers.set('api-key', envConfig.API_KEY);
  }
  return request;
}

/**
 * A sign-in, a sign-out or a change of language counts from the next request on, also for a screen that asks
 * before `configureAxios` has been called again.
 */
function followStore() {
  let token = storedToken();
  let language = storedLanguage();
  store.subscribe(() => {
    if (token !== storedToken()) {
      token = storedToken();
      setBearerToken(token);
    }
    if (language !== storedLanguage()) {
      language = storedLanguage();
      setLanguage(language);
      // Many replies come in the language of their request.
      queryClient.invalidateQueries({ refetchType: 'none' });
    }
  });
}

let prepared = false;

/** Sets what each request carries unless it brings its own. Without `token` the stored one is used. */
export function configureAxios(token?: string) {
  if (!prepared) {
    prepared = true;
    http.interceptors.request.use(addGuestKey);
    http.interceptors.response.use(undefined, noteRefusal);
    followStore();
  }
  http.defaults.baseURL = SERVER_PATH;
  setBearerToken(token || storedToken());
  setLanguage(storedLanguage());
  Object.assign(defaults, {
    apiversion: 'v2',
    appversion: 'v3',
    app: 'halvio',
    currentVersion: AppVersion,
    platformType: platformName,
  });
}
