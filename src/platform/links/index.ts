import { isIos } from '../device';
import { listenForLinks, openAddress, startLink } from './open';

/** Hands an address to the system; links of the app's own scheme come back to it. False when nothing opens it. */
export async function openLink(url: string): Promise<boolean> {
  try {
    await openAddress(url);
    return true;
  } catch {
    return false;
  }
}

/**
 * Whether an address that came from outside may go to `openLink`, which on phones hands over anything: only pages that
 * can't be changed on their way, and the app's own links.
 */
export const isSafeLink = (url: string): boolean => /^(?:https|halvioapp):\/\/[^/\s]/i.test(url);

/** The link that started the app; in the browser, the address of the page. */
export const getInitialLink = (): Promise<string | null> => startLink();

/** Hears every link that reaches the app while it runs. Returns the end of listening. */
export const onLink = (listener: (url: string) => void): (() => void) => listenForLinks(listener);

/** Opens the phone's dialler with the number; false when the device has none. */
export const dial = (number: string): Promise<boolean> =>
  openLink(`${isIos ? 'telprompt' : 'tel'}:${number.replace(/[^\d+*#,;]/g, '')}`);
