import { envConfig } from '@/foundation/env-config';
import { installedVersion } from '@/platform/device';

/** The main server; a stored picture or file is at `SERVER_PATH` + "assets/" + its name. */
export const SERVER_PATH = envConfig.SERVER_PATH;
export const Keys_Server_PATH = envConfig.KEYS_PATH;
/** @deprecated Nothing uses it; take `envConfig`. */
export const MIX_PANEL_API_KEY = envConfig.MIX_PANEL_API_KEY;
/** The partner pharmacy's toll-free number. */
export const vedavPhoneNumber = envConfig.VEDAV_PHONE_NUMBER;
export const AppVersion = installedVersion;

const isStep = (part: string) => part === '.' || part === '..';

/**
 * Writes an address with every value percent-encoded: path`api/patients/${patientId}`. Parts that the app
 * composes itself, such as a sort suffix, are added outside the template and stay as they are. The ids "."
 * and ".." are refused: they would lead to another place even when encoded.
 */
export function path(texts: TemplateStringsArray, ...values: (string | number | boolean)[]): string {
  const address = String.raw({ raw: texts }, ...values.map((value) => encodeURIComponent(value)));
  if (address.split('?')[0]!.split('/').some(isStep)) throw new Error('No record has this id.');
  return address;
}
