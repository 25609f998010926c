import { patientId, rememberPlace } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { hasSupportMessenger, supportMessaging } from '@/platform/sinks';

/** With this refusal the messenger works all the same. */
const OPENS_ANYWAY = '3002';

/** A window says so when the messenger can't be opened, or the press for help would seem to do nothing. */
async function openMessenger(getReady: () => Promise<void>) {
  const isStillHere = rememberPlace();
  const isOpen = await getReady().then(
    hasSupportMessenger,
    (refusal?: { code?: unknown }) => String(refusal?.code) === OPENS_ANYWAY,
  );
  if (!isStillHere()) return;
  if (isOpen) supportMessaging.present();
  else showAlert(strings.supportChatClosed, strings.supportChatClosedDesc);
}

/** Opens the support messenger. */
export function presentSupport() {
  const userId = patientId();
  return openMessenger(() => supportMessaging.prepare(userId ? { userId } : undefined));
}

/** Opens the support messenger for a guest, whom it doesn't know yet. */
export const presentSupportToVisitor = () => openMessenger(supportMessaging.loginUnidentifiedUser);
