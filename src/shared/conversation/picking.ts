import { navigate } from '@/foundation/navigation';
import { keepUnsaved, leftUnsaved } from '@/foundation/unsaved';
import { isPhoneApp } from '@/platform/device';

/** The route that leads to a chat. */
export type ChatPlace = { name: 'chat-screen' | 'event-chat' | 'tickets-screen'; params?: object };

const KEPT = 'picking';

/** Milliseconds. Whoever opens the app later has something else in mind. */
const WHILE = 600_000;

/**
 * Runs while the phone's own picker lies over a chat. Android may end the app meanwhile, and then forgets what was
 * chosen: the next start leads back to the chat, so that the patient sees that nothing was sent.
 */
export async function whilePicking<Result>(place: ChatPlace, open: () => Promise<Result>): Promise<Result> {
  const picked = open();
  if (!isPhoneApp) return picked;
  keepUnsaved(KEPT, place);
  return picked.finally(() => keepUnsaved(KEPT, undefined));
}

/** For the start of the app. */
export function returnToPicking() {
  const place = leftUnsaved<ChatPlace>(KEPT, WHILE);
  if (!place) return;
  keepUnsaved(KEPT, undefined);
  navigate(place.name, place.params);
}
