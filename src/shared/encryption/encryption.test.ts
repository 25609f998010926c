import { createCipheriv, createDecipheriv, createECDH } from 'node:crypto';
import { cacheStorage, storage } from '@/foundation/storage';
import { calculateSharedKey } from './calculate-shared-key';
import { decrypt, encrypt } from './envelope';
import { newKeyPair, publicKeyOf, sharedSecret } from './key-agreement';

const key = '0f'.repeat(32);

/** The other side of a chat, which shares no code with this one. */
const peer = {
  open(envelope: string) {
    const bytes = Buffer.from(envelope, 'base64');
    const cipher = createDecipheriv('aes-256-gcm', Buffer.from(key, 'hex'), bytes.subarray(0, 16));
    cipher.setAuthTag(bytes.subarray(-16));
    return cipher.update(bytes.subarray(16, -16), undefined, 'utf8') + cipher.final('utf8');
  },
  seal(text: string) {
    const iv = Buffer.alloc(16, 7);
    const cipher = createCipheriv('aes-256-gcm', Buffer.from(key, 'hex'), iv);
    return Buffer.concat([iv, cipher.update(text, 'utf8'), cipher.final(), cipher.getAuthTag()]).toString(
      'base64',
    );
  },
};

test.each(['abc', 'أشعر اليوم بتحسّن 🌿', 'x'.repeat(5000)])('a text travels both ways', (text) => {
  const envelope = encrypt(key, text)!;
  expect(envelope).toHaveLength(4 * Math.ceil((Buffer.byteLength(text) + 32) / 3));
  expect(peer.open(envelope)).toBe(text);
  expect(decrypt(key, peer.seal(text))).toBe(text);
  expect(encrypt(key, text)).not.toBe(envelope);
});

test('a text that was changed, cut, or sealed for somebody else can’t be opened', () => {
  const envelope = encrypt(key, 'abc')!;
  const changed = (at: number) => {
    const bytes = Buffer.from(envelope, 'base64');
    bytes[at]! ^= 1;
    return bytes.toString('base64');
  };
  for (const wrong of [changed(0), changed(17), changed(34), envelope.slice(0, 40), 'سلام', '', undefined]) {
    expect(decrypt(key, wrong)).toBeUndefined();
  }
  for (const other of ['0e'.repeat(32), '0f'.repeat(16), 'key', undefined]) {
    expect(decrypt(other, envelope)).toBeUndefined();
  }
  expect(decrypt(key, peer.seal(''))).toBe('');
});

test('an invalid key is refused, but an empty text needs no key', () => {
  expect(() => encrypt('0f'.repeat(16), 'abc')).toThrow();
  expect(encrypt('', '')).toBeUndefined();
});

test('patient and consultant get the same key, even if a private key was written without its leading zeros', () => {
  const consultant = createECDH('secp256k1');
  consultant.generateKeys();
  const own = newKeyPair();
  expect(Buffer.from(own.publicKey, 'base64')).toHaveLength(65);
  const theirs = consultant.computeSecret(own.publicKey, 'base64', 'hex');
  for (const form of ['compressed', 'uncompressed'] as const) {
    expect(sharedSecret(own.privateKey, consultant.getPublicKey('base64', form))).toBe(theirs);
  }

  const short = Buffer.alloc(31, 5).toString('base64');
  consultant.setPrivateKey(Buffer.concat([Buffer.alloc(1), Buffer.alloc(31, 5)]));
  expect(publicKeyOf(short)).toBe(consultant.getPublicKey('base64'));
});

test('the key of a chat exists once this device has all three keys, and asking for it never fails', async () => {
  const consultant = newKeyPair();
  const patient = newKeyPair();
  await cacheStorage.set('c1', consultant.publicKey);
  expect(await calculateSharedKey('c1')).toBeNull();
  storage.set('@privateKey', patient.privateKey);
  storage.set('@pubKey', patient.publicKey);
  expect(await calculateSharedKey('c1')).toBe(sharedSecret(consultant.privateKey, patient.publicKey));
  expect(await calculateSharedKey('c2')).toBeNull();
  await cacheStorage.set('c2', 'AAAA');
  expect(await calculateSharedKey('c2')).toBeNull();
});
