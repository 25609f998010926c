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

/** Whether what a page at this address says is listened to: on its way a payment passes pages of others. */
export function isHeard(address: string, { url, homeUrl = url }: { url: string; homeUrl?: string }): boolean {
  const origin = read(address)?.origin;
  return origin !== undefined && [url, homeUrl].some((own) => read(own)?.origin === origin);
}
