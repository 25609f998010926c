import { gcm } from '@noble/ciphers/aes.js';
import { bytesToUtf8, concatBytes, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { fromBase64, toBase64, randomBytes } from './bytes';
/** A sealed text: the Base64 of the initialisation vector, the ciphertext and the tag. */
export type AesGcmEnvelope = string;

type Missing = null | undefined;

/** Longer than usual for this cipher. The consultant's app expects this length. */
const IV_LENGTH = 16;

function cipher(key: string, iv: Uint8Array) {
  const bytes = hexToBytes(key);
  // The cipher also takes shorter keys, but then works differently.
  if (bytes.length !== 32) throw new Error('A key has 32 bytes');
  return gcm(bytes, iv);
}

/** Seals a text with a key of 64 hexadecimal digits. Gives nothing for an empty text. */
export function encrypt(key: string, text: string | Missing): AesGcmEnvelope | undefined {
  if (!text) return undefined;
  const iv = randomBytes(IV_LENGTH);
  return toBase64(concatBytes(iv, cipher(key, iv).encrypt(utf8ToBytes(text))));
}

/** The text of an envelope. Gives nothing if it can't be opened with this key. */
export function decrypt(key: string | Missing, envelope: AesGcmEnvelope | Missing): string | undefined {
  if (!key || !envelope) return undefined;
  try {
    const bytes = fromBase64(envelope);
    const sealed = bytes.subarray(IV_LENGTH);
    return bytesToUtf8(cipher(key, bytes.subarray(0, IV_LENGTH)).decrypt(sealed));
  } catch {
    return undefined;
  }
}
