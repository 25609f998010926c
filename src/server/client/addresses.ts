import { envConfig } from '@/foundation/env-config';
import { installedVersion } from '@/platform/device';

/** The main server; a stored picture or file is at `SERVER_PATH` + "assets/" + its name. */
export const SERVER_PATH = envConfig.SERVER_PATH;
export const Keys_Server_PATH = envConfig.KEYS_PATH;
export const MIX_PANEL_API_KEY = envConfig.MIX_PANEL_API_KEY;
/** The partner pharmacy's toll-free number. */
export const vedavPhoneNumber = envConfig.VEDAV_PHONE_NUMBER;
export const AppVersion = installedVersion;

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
