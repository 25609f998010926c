import { SERVER_PATH } from '@/server/client';
import { pictureAddress } from '@/server/consultants';

const [, scheme = '', host = ''] = /^(https?:)\/\/([^/]+)/.exec(SERVER_PATH) ?? [];
/** Pictures are at "api.example.com", but older events name "example.com". */
const bareDomain = host.split('.').slice(1).join('.');

export function eventPicture(image: string) {
  const address = pictureAddress(image);
  const safe = scheme === 'https:' ? address.replace('http:', scheme) : address;
  return bareDomain.includes('.') ? safe.replace(`/${bareDomain}/`, `/${host}/`) : safe;
}
