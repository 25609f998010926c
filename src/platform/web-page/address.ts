import { isLocalBuild } from '../local-build';

function read(address: string) {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** What comes over http can be read and changed on its way. */
export function mayOpen(address: string): boolean {
  const protocol = read(address)?.protocol;
  return protocol === 'https:' || (isLocalBuild && protocol === 'http:');
}

export function isSameOrigin(address: string, other: string): boolean {
  const origin = read(address)?.origin;
  return origin !== undefined && origin === read(other)?.origin;
}
