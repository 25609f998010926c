import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex } from '@noble/curves/utils.js';
import { fromBase64, toBase64, randomBytes } from './bytes';
/** Both in Base64: the private key as a number, the public one as an uncompressed point. */
export type KeyPair = { privateKey: string; publicKey: string };

/** Some programs leave out the zeros at the beginning. */
function scalarOf(privateKey: string) {
  const bytes = fromBase64(privateKey);
  const scalar = new Uint8Array(32);
  scalar.set(bytes, 32 - bytes.length);
  return scalar;
}

const pairOf = (scalar: Uint8Array): KeyPair => ({
  privateKey: toBase64(scalar),
  publicKey: toBase64(secp256k1.getPublicKey(scalar, false)),
});

export const newKeyPair = () => pairOf(secp256k1.utils.randomSecretKey(randomBytes(48)));

export const publicKeyOf = (privateKey: string) => pairOf(scalarOf(privateKey)).publicKey;

/**
 * A secret that only the owners of the two keys can compute, as 64 hexadecimal digits: the x coordinate of
 * their common point. Throws if a key can't be read.
 */
export const sharedSecret = (privateKey: string, publicKey: string) =>
  // The first byte only tells the sign of the other coordinate.
  bytesToHex(secp256k1.getSharedSecret(scalarOf(privateKey), fromBase64(publicKey)).subarray(1));
