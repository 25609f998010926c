import { envConfig } from '@/foundation/env-config';
import { strings } from '@/foundation/strings';

/**
 * What has to follow the typed text to make it an address of the organization. Nothing after a whole address.
 */
export function missingEnd(text: string, domain: string) {
  const typed = text.trim();
  if (typed.endsWith('@')) return domain;
  return typed.includes('@') ? '' : `@${domain}`;
}

/** No address is longer. */
const LONGEST = 254;

/** The address to which the code goes, or why it can't be sent there. */
export function workAddress(text: string, domainName: string): { address: string } | { problem: string } {
  if (!text.trim()) return { problem: strings.required };
  const domain = domainName.trim();
  const address = text.trim() + missingEnd(text, domain);
  // Without the sign before it, anybody's "notwaha.example.com" would do for "waha.example.com".
  const ends = [`@${domain}`, `.${domain}`, envConfig.governmentEmailSuffix];
  if (!ends.some((end) => address.endsWith(end))) {
    return { problem: String(strings.formatString(strings.wrongOraginazationEmail, { domain })) };
  }
  return address.length <= LONGEST && /^[^\s@]+@[^\s@]+$/.test(address)
    ? { address }
    : { problem: strings.signup_email_invalid };
}
