import Constants from 'expo-constants';

const listeners = new Set<(url: string) => void>();

const scheme = Constants.expoConfig?.scheme;
const ownPrefixes = (Array.isArray(scheme) ? scheme : [scheme]).filter(Boolean).map((name) => `${name}://`);

/** Addresses that run as script in the page that opens them. */
const isScript = (url: URL) => ['javascript:', 'data:', 'vbscript:', 'blob:'].includes(url.protocol);

export async function openAddress(address: string) {
  // A browser doesn't know the app's own scheme, so the page handles those links itself.
  if (ownPrefixes.some((prefix) => address.startsWith(prefix))) {
    listeners.forEach((listener) => listener(address));
    return;
  }
  const url = new URL(address, location.href);
  if (isScript(url)) throw new Error('This address is not opened.');
  if (/^https?:$/.test(url.protocol)) window.open(url, '_blank', 'noopener');
  else location.assign(url);
}

export const startLink = async (): Promise<string | null> => location.href;

export function listenForLinks(listener: (url: string) => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
