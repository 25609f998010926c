import { asRecord, textOf } from '@/server/app-types/read';

/** The words in a text, in a record with `msg`, or in the first entry of a list of these. */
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

/** Words in a body that were surely written for patients. Servers also put their own troubles there. */
export function patientText(body: unknown): string | undefined {
  const { msg, message, err } = asRecord(body);
  const isInBothLanguages = typeof message === 'object';
  return firstText(msg, asRecord(err).errors, isInBothLanguages && message);
}

/** Why the server refused, from whichever field of its reply says so. */
export function refusalText(body: unknown): string | undefined {
  const { msg, error, message, err, errors } = asRecord(body);
  const { errors: inner } = asRecord(err);
  // A single sentence in `err.errors` is written for the patient, which a `message` beside it needn't be.
  return firstText(msg, error, textOf(inner), message, err, inner, errors);
}
