/**
 * Records have the full addresses of pictures and pages. But the service doesn't know by which name a
 * browser, a phone or an emulator reaches it. So addresses are written with this base, and every answer
 * replaces it by the address that was asked.
 */
const BASE = 'http://127.0.0.1:4140';

export const here = (path: string) => `${BASE}/${path}`;

export function addressesFor(host = '') {
  // The app ignores picture addresses with fewer than three dots.
  const asked = `http://${host.replace(/^localhost\b/, '127.0.0.1')}/`;
  // Without the slash, port 4140 would also be found in 41409.
  return (text: string) => (host ? text.replaceAll(`${BASE}/`, asked) : text);
}
