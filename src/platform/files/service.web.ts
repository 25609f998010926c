import { openLink } from '../links';
import { mimeTypeOf } from './names';
import { addressOf, chooseFile, forgetPageFile, forgetPageFiles } from './page-files.web';
import { type Kept, type LocalFile, type Picked } from './types';

export async function pick(mimeTypes: string[]): Promise<Picked> {
  const file = await chooseFile(mimeTypes.join());
  if (!file) return { kind: 'cancelled' };
  const { name, size, type } = file;
  return {
    kind: 'picked',
    file: { uri: addressOf(file), name, size, mimeType: type || mimeTypeOf(name) },
  };
}

const isElsewhere = (address: string) => new URL(address).origin !== location.origin;

export async function fetchFile(
  address: string,
  name: string,
  headers: Record<string, string>,
  onProgress: () => void,
): Promise<LocalFile> {
  const mimeType = mimeTypeOf(name);
  let reply: Response;
  try {
    reply = await fetch(address, { headers, credentials: 'omit' });
  } catch (error) {
    // Many file servers let no page read their files, but the browser itself can still open them.
    if (navigator.onLine && isElsewhere(address) && !headers.Authorization) {
      return { uri: address, name, mimeType };
    }
    throw error;
  }
  if (!reply.ok) throw new Error(`The file could not be fetched (${reply.status}).`);
  const parts: BlobPart[] = [];
  const reader = reply.body!.getReader();
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    parts.push(part.value);
    onProgress();
  }
  // This kind is one that browsers don't show, so the file can't run as a page of the app.
  const data = new Blob(parts, { type: 'application/octet-stream' });
  return { uri: addressOf(data), name, mimeType, size: data.size };
}

/** A page can't choose the folder. */
export async function keep({ uri, name }: LocalFile, _folder?: string): Promise<Kept> {
  if (!uri.startsWith('blob:')) {
    if (!(await openLink(uri))) throw new Error('The file could not be opened.');
    return 'opened';
  }
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  link.click();
  return 'saved';
}

export const show = async (file: LocalFile) => void (await keep(file));

export async function formPart({ uri, name, mimeType }: LocalFile): Promise<Blob> {
  const reply = await fetch(uri);
  return new File([await reply.blob()], name, { type: mimeType });
}

export const present = (stored: string) => stored;

export const read = async ({ uri }: LocalFile) => new Uint8Array(await (await fetch(uri)).arrayBuffer());

export const remove = async ({ uri }: LocalFile) => forgetPageFile(uri);

export const clear = async () => forgetPageFiles();

/** A page sees nothing of what its browser has stored. */
export const findStored = async (_name: string): Promise<string | undefined> => undefined;
