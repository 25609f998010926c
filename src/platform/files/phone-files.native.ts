import { Paths } from 'expo-file-system';
import { type LocalFile } from './types';

/** The library's types describe its browser version, which can do nothing. */
type Entry = { uri: string; exists: boolean; delete(): void };
type PhoneFile = Entry & {
  size: number;
  bytes(): Promise<Uint8Array>;
  create(): void;
  write(content: Uint8Array): Promise<void>;
  move(target: PhoneFile): Promise<void>;
};
type PhoneFolder = Entry & {
  create(options: { intermediates: boolean; idempotent: boolean }): void;
  createFile(name: string, mimeType: string): PhoneFile;
};
type Download = { headers: Record<string, string>; idempotent: boolean; onProgress: () => void };
type FileSystem = {
  Paths: { cache: PhoneFolder; document: PhoneFolder };
  Directory: {
    new (...parts: (string | PhoneFolder)[]): PhoneFolder;
    pickDirectoryAsync(start: string): Promise<PhoneFolder>;
  };
  File: {
    new (...parts: (string | PhoneFolder)[]): PhoneFile;
    downloadFileAsync(address: string, target: PhoneFile, options: Download): Promise<PhoneFile>;
  };
};

export const fileSystem = async () => (await import('expo-file-system')) as unknown as FileSystem;

/** For what is drawn with the first screen, and can't wait. */
export const cacheFolder = () => (Paths as unknown as FileSystem['Paths']).cache.uri;

export async function sizeOf(uri: string): Promise<number> {
  const { File } = await fileSystem();
  return new File(uri).size;
}

/** Emptied at sign-out. */
export const OWN_FOLDER = 'own-files';

/** Gives a folder of the app's own, below the one that is emptied at sign-out. */
export async function ownFolder(name: string) {
  const { Directory, Paths } = await fileSystem();
  const folder = new Directory(Paths.cache, OWN_FOLDER, name);
  folder.create({ intermediates: true, idempotent: true });
  return folder;
}

/** Some libraries give a path without "file://". */
export const toAddress = (path: string): string => (path.startsWith('/') ? `file://${path}` : path);

/** Moves a file that a library has left somewhere into this folder, which keeps only the newest one. */
export async function adopt(uri: string, folderName: string, file: Omit<LocalFile, 'uri'>) {
  const { File } = await fileSystem();
  (await ownFolder(folderName)).delete();
  const target = new File(await ownFolder(folderName), file.name);
  await new File(toAddress(uri)).move(target);
  return { ...file, uri: target.uri, size: target.size };
}
