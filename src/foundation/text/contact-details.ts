import isMobilePhone from 'validator/lib/isMobilePhone';
import { convertArNumbersToEn } from './digits';

/** Patients and consultants must not exchange contact details in free text; these two find what looks like some. */
export const HasPhone = (text: string) => /\b\+?\(?[0-9]{2,6}\)?[-\s.]?[-\s/.0-9]{3,15}\b/.test(text);

export const HasEmail = (text: string) =>
  /(?:[^<>()[\]\\.,;:\s@"]|"[^"\n]+")@(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})/i.test(text);

/**
 * Stricter: one of the words is a valid mobile number of some country.
 * @deprecated Nothing uses it; take `HasPhone`.
 */
export const HasPhone1 = (text: string) =>
  text
    .replace(/[% +*$@#.)=><({}|^/-]/g, ' ')
    .split(/[\s,:]+/)
    .some((word) => isMobilePhone(convertArNumbersToEn(word)) || isMobilePhone(word));

/** No address is longer, and the pattern takes its time over endless texts. */
const LONGEST = 254;
const PATTERN = /^[A-Za-z]([._-]?[A-Za-z0-9])*@[A-Za-z][A-Za-z0-9]*-?[A-Za-z]+(\.[A-Za-z][A-Za-z0-9]{1,3})*$/;

/** For work addresses, which may begin with a digit and have a long end. It needs a dot behind the "@". */
export const EMAIL_VALIDATION_REGEX = /^[\w.-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}(?:\.[a-zA-Z]{2,})?$/;

/** The form's own sentence for an e-mail address that can't be right, and "" for one that can. */
export const emailError = (email: string, sentence: string, pattern = PATTERN) =>
  email.length <= LONGEST && pattern.test(email) ? '' : sentence;
