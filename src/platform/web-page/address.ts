import { isLocalBuild } from '../local-build';

function read(address: string) {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** Others can read and change on its way what comes over http. */
export function mayOpen(address: string): boolean {
  const protocol = read(address)?.protocol;
  return protocol === 'https:' || (isLocalBuild && protocol === 'http:');
}

/** Whether to listen to messages from this address. A payment also passes through pages of others. */
export function isHeard(address: string, { url, homeUrl = url }: { url: string; homeUrl?: string }): boolean {
  const origin = read(address)?.origin;
  return origin !== undefined && [url, homeUrl].some((own) => read(own)?.origin === origin);
}
