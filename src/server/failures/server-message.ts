import { asRecord, textOf } from '@/server/app-types/read';

/** A text, a record with a text as its `msg`, or a list of either, whose first entry is the one to mend first. */
function wording(value: unknown): string {
  const first = Array.isArray(value) ? value[0] : value;
  return textOf(first) || textOf(asRecord(first).msg);
}

const firstText = (...values: unknown[]) => values.map(wording).find((text) => text !== '');

/** The first of the named fields that holds a text, in the current language where the server sends one for each. */
export function serverMessage(body: unknown, fields: ('error' | 'msg' | 'message')[]): string | undefined {
  const record = asRecord(body);
  return firstText(...fields.map((field) => record[field]));
}

/** What a body holds that was certainly written for patients. Servers also word their own troubles in it. */
export function patientText(body: unknown): string | undefined {
  const { msg, message, err } = asRecord(body);
  const isInBothLanguages = typeof message === 'object';
  return firstText(msg, asRecord(err).errors, isInBothLanguages && message);
}

/** Why the server refused, from wherever its reply says so. */
export function refusalText(body: unknown): string | undefined {
  const { msg, error, message, err, errors } = asRecord(body);
  const { errors: inner } = asRecord(err);
  // One sentence in `err.errors` is written for the patient; a `message` beside it needn't be.
  return firstText(msg, error, textOf(inner), message, err, inner, errors);
}
