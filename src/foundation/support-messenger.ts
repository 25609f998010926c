import { patientId, rememberPlace } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { isPhoneApp } from '@/platform/device';
import { hasSupportMessenger, supportMessaging } from '@/platform/sinks';

/** With this refusal the messenger works all the same. */
const OPENS_ANYWAY = '3002';

function adviceWhenClosed() {
  if (hasSupportMessenger()) return strings.supportChatUnreachable;
  return isPhoneApp ? undefined : strings.supportChatClosedDesc;
}

/**
 * Opens the support messenger for a patient or a guest, on its messages where a question is expected. A window says so
 * when it can't be opened, or the press for help would seem to do nothing.
 */
export async function presentSupport(space?: 'messages') {
  const isStillHere = rememberPlace();
  const userId = patientId();
  const getReady = userId ? supportMessaging.prepare({ userId }) : supportMessaging.loginUnidentifiedUser();
  const isOpen = await getReady.then(
    hasSupportMessenger,
    (refusal?: { code?: unknown }) => String(refusal?.code) === OPENS_ANYWAY,
  );
  if (!isStillHere()) return;
  if (!isOpen) {
    showAlert(strings.supportChatClosed, adviceWhenClosed());
  } else if (space) supportMessaging.presentSpace(space);
  else supportMessaging.present();
}
