import { onForegroundMessage as listenInFront } from '@/platform/notices';
import { FCMService } from '@/server/notifications';
import { isSignedIn } from '@/shell/links/signed-in';
import { onForegroundMessage } from './on-foreground-message';
import { onOpenNoti } from './on-opened';

let stop: (() => void) | undefined;

/** Every start of push messaging comes here; the process has one set of listeners all the same. */
export function createNotificationListeners() {
  // Getting the push token takes a while, in which the patient may have signed out.
  if (!isSignedIn()) return;
  stop ??= listenInFront(onForegroundMessage);
  FCMService.subscribe(onOpenNoti, onOpenNoti);
}

/**
 * For the time without a patient. The listener of opened pushes stays, and passes over what it hears: without
 * one the phone would keep a tapped push for whoever signs in next.
 */
export function removeNotificationListeners() {
  stop?.();
  stop = undefined;
}
