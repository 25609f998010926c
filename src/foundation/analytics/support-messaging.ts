import axios from 'axios';
import { envConfig } from '@/foundation/env-config';
import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { type EventProperties, hasSupportMessenger, supportMessaging } from '@/platform/sinks';
import { type SupportEvent } from './event-names';

export const createIntercomEvent = (name: SupportEvent, metadata: EventProperties = {}) =>
  supportMessaging.logEvent(name, metadata);

/**
 * Opens the support messenger. Where there is none a window says so, or the press for help would seem to do nothing.
 */
export function presentSupport() {
  supportMessaging.present();
  if (!hasSupportMessenger()) showAlert(strings.supportChatClosed, strings.supportChatClosedDesc);
}

/** With this refusal the messenger works all the same. */
const OPENS_ANYWAY = '3002';

/** Opens the support messenger for a guest, whom it doesn't know yet. */
export async function presentSupportToVisitor() {
  try {
    await supportMessaging.loginUnidentifiedUser();
  } catch (failure) {
    if (String((failure as { code?: unknown } | undefined)?.code) !== OPENS_ANYWAY) return;
  }
  presentSupport();
}

/**
 * Creates a contact through the service's REST interface. Its token opens the whole workspace and can be read
 * out of any app that ships it, so builds leave it empty and nothing is sent then.
 */
export async function createIntercomContact(contact: object = {}) {
  const token = envConfig.SUPPORT_SERVICE_TOKEN;
  if (!token) throw new Error('This build has no access to the contacts of the support service.');
  return axios.post('https://api.intercom.io/contacts', contact, {
    headers: { Authorization: `Bearer ${token}` },
  });
}
