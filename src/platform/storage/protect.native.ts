import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';
import { type Configuration } from 'react-native-mmkv';
import { newUuid } from '@/platform/uuid';

const name = 'storage-key';
// Calls come while the phone is locked, and need to know who is signed in. A copy of the phone gets no key.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The name of the key, a dot, and the 32 characters of the key itself. */
function readKey() {
  const held = getItem(name, options);
  if (held) return held;
  const made = `${newUuid().slice(0, 8)}.${newUuid().replaceAll('-', '')}`;
  setItem(name, made, options);
  return made;
}

/**
 * Files that come back from a backup have lost their key. Each file has the name of its key, so that it is
 * never opened with another one.
 */
export function protect(id: string): Configuration | undefined {
  try {
    const [keyName, encryptionKey] = readKey().split('.');
    return { id: `${id}-${keyName}`, encryptionKey, encryptionType: 'AES-256' };
  } catch {
    return undefined;
  }
}
