import isEmail from 'validator/lib/isEmail';
import { strings } from '@/foundation/strings';

const LONGEST_NAME = 25;

/** No address is longer, and the pattern takes its time over endless texts. */
const LONGEST_EMAIL = 254;
const EMAIL = /^[A-Za-z]([._-]?[A-Za-z0-9])*@[A-Za-z][A-Za-z0-9]*-?[A-Za-z]+(\.[A-Za-z][A-Za-z0-9]{1,3})*$/;

/** What is wrong with a name; empty when it can be sent. */
export function nameError(name: string): string {
  const { length } = name.trim();
  return length > 0 && length <= LONGEST_NAME ? '' : strings.signInNameRule;
}

/** What is wrong with an e-mail; there may be none at all. */
export function emailError(email: string): string {
  if (!email) return '';
  if (email.length > LONGEST_EMAIL || !EMAIL.test(email)) return strings.enterValidEmail;
  return isEmail(email, { require_tld: false }) ? '' : strings.usedEmailError;
}
