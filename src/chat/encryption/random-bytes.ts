import { getRandomValues } from 'expo-crypto';

/** From the system's own source. The library's `getRandomBytes` takes predictable ones in development builds. */
export const randomBytes = (count: number) => getRandomValues(new Uint8Array(count));
