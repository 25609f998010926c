import { useEffect, useEffectEvent } from 'react';
import { sharedSecret } from '@/chat/encryption/key-agreement';
import { ensureKeyPair } from '@/chat/keys/key-pair';
import { cacheStorage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { useUserId } from '@/server/account';
import { checkEncryption, getPublicKey } from '@/server/chat';
import { keyOf, queryClient, useServerQuery } from '@/server/query';

const isSignedIn = (patientId: string) => store.getState().auth.user?.user?.id === patientId;

/**
 * Works out the key of the chats with a consultant, as soon as this device has the patient's own keys. The
 * consultant's half is kept until the patient signs out; a renewal asks for it again.
 */
async function findChatKey(consultantId: string, patientId: string, isRenewal = false): Promise<string> {
  const pair = await ensureKeyPair(patientId);
  if (!pair) throw new Error('The patient has signed out.');
  const kept = isRenewal ? null : await cacheStorage.get(consultantId);
  if (kept) {
    try {
      return sharedSecret(pair.privateKey, kept);
    } catch {
      // A damaged copy; the server has a good one.
    }
  }
  const publicKey = await getPublicKey(consultantId);
  const key = sharedSecret(pair.privateKey, publicKey);
  if (isSignedIn(patientId)) await cacheStorage.set(consultantId, publicKey);
  // The server notes that the two can read each other now. Nothing here waits for that.
  checkEncryption(consultantId, patientId).catch(() => {});
  return key;
}

/** The patient's own keys may be long on their way. Nobody watches a message or a closed chat for longer than this. */
const FOUND_WITHIN = 20_000;

async function findInTime(consultantId: string, patientId: string): Promise<string> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The chat has no key yet.')), FOUND_WITHIN);
  });
  return Promise.race([findChatKey(consultantId, patientId), limit]).finally(() => clearTimeout(timer));
}

/** The earlier one opens what was written before the consultant had a new key. */
type ChatKeys = { current: string; earlier?: string };

const chatKeysKey = keyOf('chat-keys');

/** The key for a message that is about to leave. */
export async function keyForSending(consultantId: string, patientId: string): Promise<string> {
  const known = queryClient.getQueryData<ChatKeys>(chatKeysKey(consultantId, patientId));
  return known?.current ?? findInTime(consultantId, patientId);
}

/** Also for a consultant who has no key yet: they get one as soon as they open the chat. */
const TRY_AGAIN_AFTER = 10_000;

/** The keys that open a chat's messages. They are never stored. */
export function useChatKeys(consultantId: string) {
  const patientId = useUserId() ?? '';
  const queryKey = chatKeysKey(consultantId, patientId);
  const { data, isError, errorUpdatedAt, errorUpdateCount, refetch } = useServerQuery({
    queryKey,
    queryFn: async (): Promise<ChatKeys> => ({ current: await findInTime(consultantId, patientId) }),
    enabled: Boolean(consultantId && patientId),
    asksEarly: true,
    networkMode: 'always',
    staleTime: Infinity,
    gcTime: 0,
    meta: { persist: false },
  });
  const tryAgain = useEffectEvent(() => void refetch());
  useEffect(() => {
    if (!isError) return;
    const timer = setTimeout(tryAgain, TRY_AGAIN_AFTER);
    return () => clearTimeout(timer);
  }, [isError, errorUpdatedAt]);

  async function renew() {
    const current = await findChatKey(consultantId, patientId, true);
    queryClient.setQueryData<ChatKeys>(queryKey, (known) =>
      known && known.current !== current ? { current, earlier: known.current } : known,
    );
  }
  // Also while it is tried again: nobody is asked to wait a second time.
  return { ...data, hasFailed: errorUpdateCount > 0, renew };
}
