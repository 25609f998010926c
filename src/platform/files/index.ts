import { safeName } from './names';
import { clear, fetchFile, findStored, formPart, keep, pick, present, read, remove, show } from './service';
import { type Kept, type LocalFile, type Owner, type Picked } from './types';

export type { Kept, LocalFile, Owner, Picked };

/** Lets the patient choose a document of the given kinds, such as "application/pdf". Call it while a tap is handled. */
export const pickDocument = (mimeTypes: string[] = ['*/*']): Promise<Picked> => pick(mimeTypes);

/**
 * Fetches a file into the cache. Addresses and names also come from messages, so the patient's token goes
 * along only to the owner's own server.
 */
export async function download(
  address: string,
  name: string,
  owner?: Owner,
  /** Called whenever more of it has arrived. */
  onProgress = () => {},
): Promise<LocalFile> {
  const { origin, protocol } = new URL(address);
  if (!/^https?:$/.test(protocol)) throw new Error('Only web addresses are downloaded.');
  const isOwn = owner !== undefined && new URL(owner.server).origin === origin;
  const headers = isOwn ? { Authorization: `Bearer ${owner.token}` } : undefined;
  return fetchFile(address, safeName(name), headers ?? {}, onProgress);
}

/** Shows the file in the phone's own viewer. A browser saves it: a page could read what the app stores. */
export const openFile = (file: LocalFile): Promise<void> => show(file);

/**
 * Puts the file where the patient finds it again. On iPhones they save it from the system's viewer, in a
 * browser it goes to the downloads, on Android to this folder of the downloads or one that they choose.
 */
export const keepFile = (file: LocalFile, folder?: string): Promise<Kept> => keep(file, folder);

/** The file in the form that an upload takes. */
export const toFormPart = (file: LocalFile): Promise<Blob> => formPart(file);

/** Where a file is now whose address was stored by an earlier run of the app, which may have been updated since. */
export const presentAddress = (stored: string): string => present(stored);

/** The contents of the file. */
export const bytesOf = (file: LocalFile): Promise<Uint8Array> => read(file);

/** Deletes a file that the app has made itself, such as a recording, and no longer needs. */
export const dropFile = (file: LocalFile): void => void remove(file).catch(() => {});

/** Removes every document, picture and recording that the app has fetched or made on this device. */
export const clearFiles = (): Promise<void> => clear();

/**
 * The address of a file that was stored on a phone under this name: among the downloads on Android, in the
 * app's cache on iPhones. It asks for no permission, so a file that the app may not see counts as missing.
 */
export const storedFile = async (name: string): Promise<string | undefined> =>
  // The name comes from the server, and must not lead out of the folder.
  /^[^/\\]+$/.test(name) ? findStored(name).catch(() => undefined) : undefined;
