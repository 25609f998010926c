import { deviceForm } from './device-form';
import { readUniqueId } from './unique-id';
import { Platform } from 'react-native';

export { isRealDevice, installedVersion } from './facts';
export { softTap } from './haptics';

/** True only in the iOS app. Whatever looks or works differently there asks this. */
export const isIos = Platform.OS === 'ios';

/** False in the browser, where the system services of a phone are missing. */
export const isPhoneApp = Platform.OS !== 'web';

/** What the servers are told. They know two platforms, and a browser counts as Android. */
export const platformName: 'ios' | 'android' = isIos ? 'ios' : 'android';

export type DeviceType = 'Handset' | 'Tablet';
export const deviceType: DeviceType = deviceForm();

/** The same text for as long as the app stays on this device, or "unknown" when the system gives none. */
export const getUniqueId: () => Promise<string> = readUniqueId;
