import { newUuid } from '../uuid';

/** Kept apart from the app's stores, which are emptied at sign-out: the device must stay the same device. */
const KEY = 'halvio.device-id';

let known: string | null = null;

export async function readUniqueId(): Promise<string> {
  try {
    known = localStorage.getItem(KEY) ?? known ?? newUuid();
    localStorage.setItem(KEY, known);
  } catch {
    // If the browser keeps nothing, the id lasts as long as the page.
    known ??= newUuid();
  }
  return known;
}
