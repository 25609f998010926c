import { createCipheriv, createDecipheriv, createECDH, createHash, randomBytes } from 'node:crypto';

/** Chats are sealed with AES-256-GCM and vectors of this length. */
const IV = 16;
const TAG = 16;

/** The chat keys of somebody who lives here: the same ones at every start, so that a device's own still fit. */
export function keyPairOf(owner: string) {
  const pair = createECDH('secp256k1');
  pair.setPrivateKey(createHash('sha256').update(`chat key of ${owner}`).digest());
  return { privateKey: pair.getPrivateKey('base64'), publicKey: pair.getPublicKey('base64') };
}

/** What a consultant and the owner of a public key have in common; nothing when that is no key. */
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

/** The text of an envelope, or nothing when it was sealed with another key. */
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

/** Tells a sealed text from one that anybody could read. */
export const isEnvelope = (text: string) =>
  /^[A-Za-z0-9+/]+={0,2}$/.test(text) &&
  text.length % 4 === 0 &&
  Buffer.from(text, 'base64').length > IV + TAG;
