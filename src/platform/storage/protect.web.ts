import { type Configuration } from 'react-native-mmkv';

/** A browser has no place for a key that the page itself could not read. */
export const protect = (id: string): Configuration | undefined => ({ id });
