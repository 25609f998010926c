import { type AxiosResponse } from 'axios';
import { asRecord, asText } from '@/server/app-types';
import { http, Keys_Server_PATH, path } from '@/server/client';
import { replyOf } from '@/server/failures';
import { queryClient } from '@/server/query';

const privateKeyOf = (patientId: string) => Keys_Server_PATH + path`v1/patient/${patientId}/keys`;
const publicKeyOf = (patientId: string) => path`api/patients/${patientId}/key`;

async function keyFrom(reply: Promise<AxiosResponse<unknown>>) {
  const key = asText(asRecord((await reply).data).key);
  if (!key) throw new Error('The reply holds no key');
  return key;
}

export const getMyPrivateKey = (patientId: string) => keyFrom(http.get(privateKeyOf(patientId)));
export const getMyPublicKey = (patientId: string) => keyFrom(http.get(publicKeyOf(patientId)));

export const setMyPrivateKey = async (patientId: string, key: string) =>
  (await http.put<unknown>(privateKeyOf(patientId), { key })).data;
export const setMyPublicKey = async (patientId: string, key: string) =>
  asText(asRecord((await http.post<unknown>(publicKeyOf(patientId), { key })).data).key);

/** The key that a server holds, or nothing if the server says that it has none. Otherwise this fails. */
async function heldKey(name: 'private-key' | 'public-key', request: () => Promise<string>) {
  try {
    return await queryClient.fetchQuery({
      queryKey: [name],
      queryFn: request,
      staleTime: 0,
      gcTime: 0,
      meta: { persist: false },
    });
  } catch (failure) {
    if (replyOf(failure)?.status === 404) return undefined;
    throw failure;
  }
}

export const heldPrivateKey = (patientId: string) => heldKey('private-key', () => getMyPrivateKey(patientId));
export const heldPublicKey = (patientId: string) => heldKey('public-key', () => getMyPublicKey(patientId));

/** The public key of a consultant. */
export const getPublicKey = (consultantId: string) =>
  keyFrom(http.get(path`api/consultants/${consultantId}/key`));

/** Encrypted fields of the identity, each under the name of the field. */
type SealedIdentity = Partial<
  Record<'nationalId' | 'fullName' | 'fullNameEn' | 'date_of_birth' | 'age', string>
>;

export const sealIdentityApi = (patientId: string, identity: SealedIdentity) =>
  http.post(path`api/patients/${patientId}/encrypt`, identity);
