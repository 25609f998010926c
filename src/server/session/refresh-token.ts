import { store } from '@/foundation/store';
import { asRecord, asText } from '@/server/app-types';
import { http, SERVER_PATH, setBearerToken } from '@/server/client';
import { isPassing, replyOf } from '@/server/failures';

const session = () => store.getState().auth.user;

/**
 * Exchanges the access token for a new one. If that fails, the old one stays in use. "refused" means that the
 * server has answered, and gives no new token for it.
 */
export async function refreshToken(): Promise<'refused' | undefined> {
  const before = session();
  if (!before?.access_token) return undefined;
  try {
    const { data } = await http.post<unknown>(`${SERVER_PATH}api/patients/refresh-jwt`, {
      token: before.access_token,
    });
    const newToken = asText(asRecord(data).newToken);
    if (!newToken) return 'refused';
    const now = session();
    // The reply may come late. The next patient, or a newer sign-in, must not get this token.
    const isSame = now?.user?.id === before.user?.id && now?.access_token === before.access_token;
    if (!now || !isSame) return undefined;
    setBearerToken(newToken);
    store.dispatch({ type: 'auth-user', payload: { ...now, access_token: newToken } });
  } catch (failure) {
    // After anything else the next start asks again.
    const status = replyOf(failure)?.status;
    if (status && !isPassing(status)) return 'refused';
  }
  return undefined;
}
