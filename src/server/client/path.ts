const isStep = (part: string) => part === '.' || part === '..';

/**
 * Writes an address with every value percent-encoded: path`api/patients/${patientId}`. What the app composes
 * itself, such as a sort suffix, is joined on outside the template and stays as it is. An id that is "." or ".."
 * would lead to another place however it is encoded, and is refused.
 */
export function path(texts: TemplateStringsArray, ...values: (string | number | boolean)[]): string {
  const address = String.raw({ raw: texts }, ...values.map((value) => encodeURIComponent(value)));
  if (address.split('?')[0]!.split('/').some(isStep)) throw new Error('No record has this id.');
  return address;
}
