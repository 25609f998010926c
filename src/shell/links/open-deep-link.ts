// From its own file: the way in does without the rest of calls.
import { isCallInFront } from '@/calls/held-call/is-call-in-front';
import { type LinkEntry } from './linking-config';
import { isKey, isToken } from '@/foundation/text/keys';

/** The app's own scheme, or a web address: the system hands over only those of the service's hosts. */
const link = /^(?:halvioapp:\/\/|https?:\/\/[^/?#]+\/)([^?#]+)\/([^/?#]+)\/?(?:[?#]|$)/i;

export const isDeepLink = (address: string) => link.test(address);

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

/** Runs the entry that the address belongs to, to its end; any other address does nothing. */
export async function openDeepLink(address: string, entries: Record<string, LinkEntry>) {
  const [, path, last = ''] = link.exec(address) ?? [];
  const entry = Object.values(entries).find((candidate) => candidate.path === `${path}/:id`);
  const id = decoded(last);
  if (!entry || !(entry.hasToken ? isToken(id) : isKey(id))) return;
  // The referral's link opens no page.
  if (isCallInFront() && entry !== entries.referralKey) return;
  await entry.open(id);
}
