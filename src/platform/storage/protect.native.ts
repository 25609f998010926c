import { reloadAppAsync } from 'expo';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';
import { Platform } from 'react-native';
import { type Configuration } from 'react-native-mmkv';
import { newUuid } from '@/platform/uuid';

const name = 'storage-key';
// Calls come while the phone is locked, and need to know who is signed in. A copy of the phone gets no key.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** Some phones take half a second to give it, and each store asks for it before the first screen. */
let key: string | undefined;

/** The name of the key, a dot, and the 32 characters of the key itself. */
function readKey() {
  key ??= getItem(name, options) ?? undefined;
  if (key) return key;
  const made = `${newUuid().slice(0, 8)}.${newUuid().replaceAll('-', '')}`;
  setItem(name, made, options);
  return (key = made);
}

let attempts: ReturnType<typeof setInterval> | undefined;

/**
 * A call can start an iPhone's app before anybody has unlocked the phone since it was switched on. Nothing stored can
 * be read then, and that run would go on without the patient: no call would ring, and whoever opens the app would seem
 * to be signed out. So it starts anew as soon as the key is there.
 */
function startAnewOnceUnlocked() {
  if (Platform.OS !== 'ios') return;
  attempts ??= setInterval(() => {
    try {
      readKey();
    } catch {
      return;
    }
    clearInterval(attempts);
    void reloadAppAsync('The storage can be read now.');
  }, 1000);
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
    startAnewOnceUnlocked();
    return undefined;
  }
}
