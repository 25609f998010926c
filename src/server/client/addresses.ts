import { envConfig } from '@/foundation/env-config';
import { installedVersion } from '@/platform/device';

/** The main server; a stored picture or file is at `SERVER_PATH` + "assets/" + its name. */
export const SERVER_PATH = envConfig.SERVER_PATH;
export const Keys_Server_PATH = envConfig.KEYS_PATH;
export const MIX_PANEL_API_KEY = envConfig.MIX_PANEL_API_KEY;
/** The partner pharmacy's toll-free number. */
export const vedavPhoneNumber = envConfig.VEDAV_PHONE_NUMBER;
export const AppVersion = installedVersion;
