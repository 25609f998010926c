import { isIos } from '../device';
import { listenForLinks, openAddress, startLink } from './open';

/** Hands an address to the system. Links of the app's own scheme come back. False when nothing opens it. */
export async function openLink(url: string): Promise<boolean> {
  try {
    await openAddress(url);
    return true;
  } catch {
    return false;
  }
}

/**
 * Whether an address from outside may go to `openLink`, which on phones hands over anything. Only pages that
 * nobody can change on their way may, and the app's own links.
 */
export const isSafeLink = (url: string): boolean => /^(?:https|halvioapp):\/\/[^/\s]/i.test(url);

/** The link that started the app; in the browser, the address of the page. */
export const getInitialLink = (): Promise<string | null> => startLink();

/** Hears every link that reaches the app while it runs. Returns a function that stops it. */
export const onLink = (listener: (url: string) => void): (() => void) => listenForLinks(listener);

/** Opens the phone's dialler with the number; false when the device has none. */
export const dial = (number: string): Promise<boolean> =>
  openLink(`${isIos ? 'telprompt' : 'tel'}:${number.replace(/[^\d+*#,;]/g, '')}`);
