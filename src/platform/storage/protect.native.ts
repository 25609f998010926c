import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';
import { type Configuration } from 'react-native-mmkv';
import { newUuid } from '@/platform/uuid';

const name = 'storage-key';
// Calls reach the app while the phone is locked, and must find who is signed in. No copy of the phone gets the key.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The key's own name, a dot and the 32 characters of the key. */
function readKey() {
  const held = getItem(name, options);
  if (held) return held;
  const made = `${newUuid().slice(0, 8)}.${newUuid().replaceAll('-', '')}`;
  setItem(name, made, options);
  return made;
}

/**
 * Files restored from a backup outlive their key. Named after the key they were written with, they are never
 * opened with another one.
 */
export function protect(id: string): Configuration | undefined {
  try {
    const [keyName, encryptionKey] = readKey().split('.');
    return { id: `${id}-${keyName}`, encryptionKey, encryptionType: 'AES-256' };
  } catch {
    return undefined;
  }
}
