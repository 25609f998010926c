import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { NativeModules } from 'react-native';
import { isIos } from '../device';
import { asSystemSheet } from '../top-layer/system-sheet';
import { mimeTypeOf } from './names';
import { cacheFolder, fileSystem, OWN_FOLDER, ownFolder } from './phone-files.native';
import { type Kept, type LocalFile, type Picked } from './types';

/** Where the pickers, the picture editor, the recorder and the contacts of the two systems leave their files. */
const LEFT_BY_LIBRARIES = [
  'DocumentPicker',
  'ImagePicker',
  'ImageManipulator',
  'Audio',
  'ExpoAudio',
  'Contacts',
];

/** Android refuses the whole storage and the downloads, so the dialog starts in a folder that it allows. */
const FIRST_FOLDER = 'content://com.android.externalstorage.documents/document/primary%3ADocuments';

export async function pick(mimeTypes: string[]): Promise<Picked> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const { assets } = await asSystemSheet(() => getDocumentAsync({ type: mimeTypes }));
  const [asset] = assets ?? [];
  if (!asset) return { kind: 'cancelled' };
  const { uri, name, size, mimeType = mimeTypeOf(name) } = asset;
  return { kind: 'picked', file: { uri, name, size, mimeType } };
}

export async function fetchFile(
  address: string,
  name: string,
  headers: Record<string, string>,
  onProgress: () => void,
): Promise<LocalFile> {
  const { File } = await fileSystem();
  // Two senders may give their files the same name, so each address has a folder of its own.
  const folder = await ownFolder(bytesToHex(sha256(utf8ToBytes(address))));
  const file = await File.downloadFileAsync(address, new File(folder, name), {
    headers,
    idempotent: true,
    // Without a listener Android downloads on the one thread of all Expo modules, and these would wait for the file.
    onProgress,
  });
  return { uri: file.uri, name, mimeType: mimeTypeOf(name), size: file.size };
}

export async function show({ uri, mimeType }: LocalFile) {
  const { viewDocument } = await import('@react-native-documents/viewer');
  // On iPhones this lasts until the viewer is closed: see `withKnownViewer`.
  await asSystemSheet(() => viewDocument({ uri, mimeType }));
}

const isCancel = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'ERR_PICKER_CANCELLED';

/** False before Android 10, where an app needs a permission for the downloads. */
async function putIntoDownloads({ uri, name, mimeType }: LocalFile, parentFolder: string) {
  const { default: blobs } = await import('react-native-blob-util');
  const path = decodeURI(uri.replace(/^file:\/\//, ''));
  return blobs.MediaCollection.copyToMediaStore({ name, parentFolder, mimeType }, 'Download', path).then(
    () => true,
    () => false,
  );
}

export async function keep(file: LocalFile, folder?: string): Promise<Kept> {
  if (isIos) {
    await show(file);
    return 'opened';
  }
  if (folder && (await putIntoDownloads(file, folder))) return 'saved';
  const { Directory, File } = await fileSystem();
  try {
    const chosen = await Directory.pickDirectoryAsync(FIRST_FOLDER);
    await chosen.createFile(file.name, file.mimeType).write(await new File(file.uri).bytes());
    return 'saved';
  } catch (error) {
    if (isCancel(error)) return 'cancelled';
    throw error;
  }
}

export async function read({ uri }: LocalFile): Promise<Uint8Array> {
  const { File } = await fileSystem();
  return new File(uri).bytes();
}

/** The phone's network layer reads the file itself and knows it by these three fields. */
export async function formPart({ uri, name, mimeType }: LocalFile) {
  const { File } = await fileSystem();
  // An iPhone's network layer would never answer.
  if (!new File(uri).exists) throw new Error('The file is gone.');
  return { uri, name, type: mimeType } as unknown as Blob;
}

const CACHE_OF_IPHONES = /^.*\/Library\/Caches\//;

/** Each version of the app has another folder on iPhones, and its files move there. */
export const present = (stored: string) =>
  stored.replace(CACHE_OF_IPHONES, () => `${cacheFolder().replace(/\/$/, '')}/`);

export async function remove({ uri }: LocalFile) {
  const { File } = await fileSystem();
  new File(uri).delete();
}

const ANDROID_DOWNLOADS = 'file:///storage/emulated/0/Download';

export async function findStored(name: string) {
  const { File, Paths } = await fileSystem();
  const { exists, uri } = new File(isIos ? Paths.cache : ANDROID_DOWNLOADS, name);
  return exists ? uri : undefined;
}

/** React Native's own module for requests, which its types leave out. */
const network = NativeModules.Networking as { clearCookies(done: () => void): void } | undefined;

export async function clear() {
  // On Android these are also the cookies of payment pages, which would take the next patient for the last one.
  network?.clearCookies(() => {});
  const { Directory, Paths } = await fileSystem();
  for (const name of [OWN_FOLDER, ...LEFT_BY_LIBRARIES]) {
    const folder = new Directory(Paths.cache, name);
    if (folder.exists) folder.delete();
  }
  // The pictures that were drawn are kept by themselves, those of conversations among them.
  const { Image } = await import('expo-image');
  await Image.clearDiskCache();
}
