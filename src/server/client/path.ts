/**
 * Writes an address with every value percent-encoded: path`api/patients/${patientId}`. What the app composes
 * itself, such as a sort suffix, is joined on outside the template and stays as it is.
 */
export function path(texts: TemplateStringsArray, ...values: (string | number | boolean)[]): string {
  return String.raw({ raw: texts }, ...values.map((value) => encodeURIComponent(value)));
}
