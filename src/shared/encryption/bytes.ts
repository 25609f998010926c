import { getRandomValues } from 'expo-crypto';

export const toBase64 = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

/** Throws if the text isn't Base64. */
export const fromBase64 = (text: string) =>
  Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

/** Uses the system's own source. The library's `getRandomBytes` is predictable in development builds. */
export const randomBytes = (count: number) => getRandomValues(new Uint8Array(count));
