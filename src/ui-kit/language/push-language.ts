import { within } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { type LanguageCode } from '@/foundation/strings';

type Send = (token: string, language: LanguageCode) => Promise<unknown>;

let send: Send | undefined;

/** The kit is below the server layer, which sets here how a push token is registered. */
export function registerPushTokenRequest(request: Send) {
  send = request;
}

/** Milliseconds. The splash screen covers the app meanwhile, so it mustn't wait long for a server. */
const LONGEST = 6000;

/** Asks the server for pushes in another language. Never rejects: the next start of the app asks again. */
export async function tellPushLanguage(language: LanguageCode): Promise<void> {
  const token = storage.getString('fcmToken');
  if (!token || !send) return;
  await within(LONGEST, send(token, language)).catch(() => {});
}
