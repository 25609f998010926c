import { newUuid } from '../uuid';

/** A key of its own: signing out empties the app's stores, and the device must stay the same device. */
const KEY = 'halvio.device-id';

let known: string | null = null;

export async function readUniqueId(): Promise<string> {
  try {
    known = localStorage.getItem(KEY) ?? known ?? newUuid();
    localStorage.setItem(KEY, known);
  } catch {
    // A browser that keeps nothing gets an id for as long as the page stays open.
    known ??= newUuid();
  }
  return known;
}
