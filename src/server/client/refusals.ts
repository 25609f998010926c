import { isAxiosError } from 'axios';
import { store } from '@/foundation/store';
import { SERVER_PATH } from './addresses';
import { http } from './http';

const listeners = new Set<() => void>();

/** Hears of each request whose token the main server doesn't accept. Returns a function that stops it. */
export function onTokenRefused(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function noteRefusal(failure: unknown): never {
  const { config, response } = isAxiosError(failure) ? failure : {};
  const token = store.getState().auth.user?.access_token;
  const isAboutToken =
    token &&
    config &&
    response?.status === 401 &&
    config.headers.get('Authorization') === `Bearer ${token}` &&
    http.getUri(config).startsWith(SERVER_PATH);
  if (isAboutToken) listeners.forEach((listener) => listener());
  throw failure;
}
