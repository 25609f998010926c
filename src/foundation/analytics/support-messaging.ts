import axios from 'axios';
import { envConfig } from '@/foundation/env-config';
import { type EventProperties, supportMessaging } from '@/platform/sinks';
import { type SupportEvent } from './event-names';

export const createIntercomEvent = (name: SupportEvent, metadata: EventProperties = {}) =>
  supportMessaging.logEvent(name, metadata);

/**
 * Creates a contact through the service's REST interface. Its token opens the whole workspace and can be read
 * out of any app that ships it, so builds leave it empty and nothing is sent then.
 * @deprecated Nothing uses it; take `presentSupport`.
 */
export async function createIntercomContact(contact: object = {}) {
  const token = envConfig.SUPPORT_SERVICE_TOKEN;
  if (!token) throw new Error('This build has no access to the contacts of the support service.');
  return axios.post('https://api.intercom.io/contacts', contact, {
    headers: { Authorization: `Bearer ${token}` },
  });
}
