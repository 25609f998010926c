import { getStringAsync, hasStringAsync, setStringAsync } from 'expo-clipboard';
import { isPhoneApp } from '../device';

/**
 * Whether there is something to paste, without reading it: phones tell the user about every read. A browser
 * would ask for permission, so there the answer is always yes, and the read at a press finds out.
 */
export async function hasText(): Promise<boolean> {
  if (!isPhoneApp) return typeof navigator !== 'undefined' && Boolean(navigator.clipboard?.readText);
  return hasStringAsync().catch(() => false);
}

/** The copied text; empty when there is none or reading it was refused. */
export const getText = (): Promise<string> => getStringAsync().catch(() => '');

export const setText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
