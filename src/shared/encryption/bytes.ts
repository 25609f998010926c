import { getRandomValues } from 'expo-crypto';

export const toBase64 = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

/** Throws when the text is something else. */
export const fromBase64 = (text: string) =>
  Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

/** From the system's own source. The library's `getRandomBytes` takes predictable ones in development builds. */
export const randomBytes = (count: number) => getRandomValues(new Uint8Array(count));
