import { useEffect, useEffectEvent } from 'react';
import { type ChatId, chatIdOf } from '@/shared/encryption/chat-id';
import { sharedSecret } from '@/shared/encryption/key-agreement';
import { ensureKeyPair, isSignedIn } from '@/chat/keys/key-pair';
import { useUserId, within } from '@/foundation/here';
import { cacheStorage } from '@/foundation/storage';
import { checkEncryption, getPublicKey } from '@/server/chat';
import { keyOf, queryClient, useServerQuery } from '@/server/query';

/** The newest first, with which texts are sealed. The others open older texts. */
type ChatKeys = string[];

const chatKeysKey = keyOf('chat-keys');

const formerKey = (consultantId: string) => `${consultantId} former`;

/**
 * The consultant's halves that this device has met since the sign-in, the newest first. The server gives only
 * the newest, so without the others no earlier text could be read.
 */
async function keptHalves(consultantId: string): Promise<string[]> {
  const newest = await cacheStorage.get(consultantId);
  const former = await cacheStorage.get(formerKey(consultantId));
  return newest ? [newest, ...(former ? former.split(' ') : [])] : [];
}

/** Asks the server for the consultant's half. True when this device hasn't met it yet. */
async function askForHalf(consultantId: string, patientId: string): Promise<boolean> {
  const half = await getPublicKey(consultantId);
  const kept = await keptHalves(consultantId);
  if (half === kept[0] || !isSignedIn(patientId)) return false;
  const former = kept.filter((one) => one !== half);
  if (former.length) await cacheStorage.set(formerKey(consultantId), former.join(' '));
  await cacheStorage.set(consultantId, half);
  // The server notes that the two can read each other now. Nothing here waits for that.
  checkEncryption(consultantId, patientId).catch(() => {});
  return true;
}

/** Works out the keys of the chats with a consultant, as soon as this device has the patient's own. */
async function findChatKeys(consultantId: string, patientId: string): Promise<ChatKeys> {
  const pair = await ensureKeyPair(patientId);
  if (!pair) throw new Error('The patient has signed out.');
  const keyWith = (half: string) => {
    try {
      return [sharedSecret(pair.privateKey, half)];
    } catch {
      // A damaged copy; the server has a good one.
      return [];
    }
  };
  const known = (await keptHalves(consultantId)).flatMap(keyWith);
  if (known.length) return known;
  await askForHalf(consultantId, patientId);
  const found = (await keptHalves(consultantId)).flatMap(keyWith);
  if (!found.length) throw new Error('The consultant has no key.');
  return found;
}

/** The patient's own keys can take minutes to come. After this many milliseconds the chat says that it has no key yet. */
const FOUND_WITHIN = 20_000;

const findInTime = (consultantId: string, patientId: string) =>
  within(FOUND_WITHIN, findChatKeys(consultantId, patientId));

/** One request for each chat at a time. Callers that come meanwhile wait for the same answer. */
const renewals = new Map<ChatId, Promise<void>>();

/** When a chat's newest key was last certain. */
const renewedAt = new Map<ChatId, number>();

/** Finds out whether the consultant has a newer key by now, for instance on another phone. */
function renewChatKeys(consultantId: string, patientId: string): Promise<void> {
  const chatId = chatIdOf(consultantId, patientId);
  async function renew() {
    renewedAt.delete(chatId);
    if (await askForHalf(consultantId, patientId)) {
      const keys = await findChatKeys(consultantId, patientId);
      queryClient.setQueryData<ChatKeys>(chatKeysKey(consultantId, patientId), (known) => known && keys);
    }
    renewedAt.set(chatId, Date.now());
  }
  const running = renewals.get(chatId) ?? renew().finally(() => renewals.delete(chatId));
  renewals.set(chatId, running);
  return running;
}

/** Milliseconds for which texts are sealed with the newest key without asking the server again. */
const CERTAIN_FOR = 600_000;
/** A server that doesn't answer by then holds up no text. */
const RENEWED_WITHIN = 4000;

/**
 * The key for a message that is about to leave. The consultant can't read what is sealed with an older one.
 */
export async function keyForSending(consultantId: string, patientId: string): Promise<string> {
  const known = () => queryClient.getQueryData<ChatKeys>(chatKeysKey(consultantId, patientId));
  const at = renewedAt.get(chatIdOf(consultantId, patientId)) ?? 0;
  if (Date.now() - at > CERTAIN_FOR) {
    await within(RENEWED_WITHIN, renewChatKeys(consultantId, patientId)).catch(() => {});
  }
  return (known() ?? (await findInTime(consultantId, patientId)))[0]!;
}

/** Also for a consultant who has no key yet: they get one as soon as they open the chat. */
const TRY_AGAIN_AFTER = 10_000;

const NONE: ChatKeys = [];

/** The keys that open a chat's messages. They are never stored. */
export function useChatKeys(consultantId: string) {
  const patientId = useUserId() ?? '';
  const { data, isError, errorUpdatedAt, errorUpdateCount, refetch } = useServerQuery({
    queryKey: chatKeysKey(consultantId, patientId),
    queryFn: () => findInTime(consultantId, patientId),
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

  return {
    keys: data ?? NONE,
    // Stays true while it is tried again, or the chat would be covered a second time.
    hasFailed: errorUpdateCount > 0,
    renew: () => renewChatKeys(consultantId, patientId),
  };
}
