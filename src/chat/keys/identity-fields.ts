import { type AuthSession, type PatientUser, store } from '@/foundation/store';
import { type IdentityCipher, identityCipher } from './identity-cipher';
import { sealIdentityApi } from '@/server/chat';

/** What has to happen with the identity fields: a sealed record is opened here, a verified plain one sealed there. */
export function identityTask(session: AuthSession | null): 'open' | 'seal' | undefined {
  const { encrypted, nationalIdVerified } = session?.user ?? {};
  if (encrypted) return session?.dataDecryptedLocally ? undefined : 'open';
  return nationalIdVerified ? 'seal' : undefined;
}

const SEALED = ['nationalId', 'fullName', 'fullNameEn', 'date_of_birth'] as const;

function opened(user: PatientUser, { open }: IdentityCipher): Partial<PatientUser> {
  const fields = SEALED.map((name) => [name, open(user[name]) ?? '']);
  // An age that was sealed with them comes back as an envelope too.
  const age = Number(user.age && open(String(user.age)));
  return { ...Object.fromEntries(fields), ...(age ? { age } : null) };
}

async function seal(user: PatientUser, { seal: sealed }: IdentityCipher): Promise<Partial<PatientUser>> {
  const fields = SEALED.map((name) => [name, sealed(user[name])]);
  const age = user.age ? sealed(String(user.age)) : undefined;
  await sealIdentityApi(user.id, { ...Object.fromEntries(fields), age });
  return { encrypted: true };
}

/** Brings the patient's record and its copy on this device in order. This device holds plain values only. */
export async function settleIdentity(patientId: string) {
  const session = () => store.getState().auth.user;
  const cipher = await identityCipher();
  const before = session();
  const task = identityTask(before);
  if (!cipher || !task || before?.user.id !== patientId) return;

  const change = task === 'open' ? opened(before.user, cipher) : await seal(before.user, cipher);
  const now = session();
  // The patient may have signed out or verified another identity meanwhile.
  if (now?.user.id !== patientId || identityTask(now) !== task) return;
  store.dispatch({
    type: 'auth-user',
    payload: { ...now, dataDecryptedLocally: true, user: { ...now.user, ...change } },
  });
}
