import { within } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { type LanguageCode } from '@/foundation/strings';

type Send = (token: string, language: LanguageCode) => Promise<unknown>;

let send: Send | undefined;

/** The kit stands below the server layer, which tells it here how a push token is registered. */
export function registerPushTokenRequest(request: Send) {
  send = request;
}

/** The splash screen covers the app meanwhile, so a server that doesn't answer may not hold it for long. */
const LONGEST = 6000;

/** Asks for pushes in another language. Never fails: the next start of the app asks again. */
export async function tellPushLanguage(language: LanguageCode): Promise<void> {
  const token = storage.getString('fcmToken');
  if (!token || !send) return;
  await within(LONGEST, send(token, language)).catch(() => {});
}
