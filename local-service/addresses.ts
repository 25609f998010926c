/**
 * Records carry whole addresses of pictures and pages, but the service doesn't know under which name a
 * browser, a phone or an emulator reaches it. They are written with this base, which every answer
 * replaces by the one that was asked.
 */
const BASE = 'http://127.0.0.1:4140';

export const here = (path: string) => `${BASE}/${path}`;

export function addressesFor(host = '') {
  // The app passes over picture addresses with fewer than three dots.
  const asked = `http://${host.replace(/^localhost\b/, '127.0.0.1')}`;
  return (text: string) => (host && asked !== BASE ? text.replaceAll(BASE, asked) : text);
}
