import { createCipheriv, createDecipheriv, createECDH, createHash, randomBytes } from 'node:crypto';

/** The length of the initialisation vector. Chats are sealed with AES-256-GCM. */
const IV = 16;
const TAG = 16;

/** The chat keys of somebody in this service. The same at every start, so that a device's stay valid. */
export function keyPairOf(owner: string) {
  const pair = createECDH('secp256k1');
  pair.setPrivateKey(createHash('sha256').update(`chat key of ${owner}`).digest());
  return { privateKey: pair.getPrivateKey('base64'), publicKey: pair.getPublicKey('base64') };
}

/** The shared key of a consultant and the owner of a public key. Undefined if that isn't a valid key. */
export function chatKey(consultantId: string, publicKey: string): Buffer | undefined {
  const pair = createECDH('secp256k1');
  pair.setPrivateKey(keyPairOf(consultantId).privateKey, 'base64');
  try {
    return pair.computeSecret(publicKey, 'base64');
  } catch {
    return undefined;
  }
}

export function seal(key: Buffer, text: string) {
  const iv = randomBytes(IV);
  const cipher = createCipheriv('aes-256-gcm', key, iv);
  const sealed = [iv, cipher.update(text, 'utf8'), cipher.final(), cipher.getAuthTag()];
  return Buffer.concat(sealed).toString('base64');
}

/** The text of an envelope. Undefined if it was sealed with another key. */
export function unseal(key: Buffer, envelope: string): string | undefined {
  const bytes = Buffer.from(envelope, 'base64');
  if (bytes.length < IV + TAG) return undefined;
  const cipher = createDecipheriv('aes-256-gcm', key, bytes.subarray(0, IV)).setAuthTag(bytes.subarray(-TAG));
  try {
    return cipher.update(bytes.subarray(IV, -TAG), undefined, 'utf8') + cipher.final('utf8');
  } catch {
    return undefined;
  }
}

/** Whether a text is sealed, and not readable for everybody. */
export const isEnvelope = (text: string) =>
  /^[A-Za-z0-9+/]+={0,2}$/.test(text) &&
  text.length % 4 === 0 &&
  Buffer.from(text, 'base64').length > IV + TAG;
