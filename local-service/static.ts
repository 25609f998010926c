/*
 * Serves the files of a built web app from a folder, with a content type chosen by their ending.
 * If there is no such file and the request looks like one for a page, `/index.html` is sent
 * instead. Text formats go out compressed when the browser accepts it, and the packed bytes of
 * files with a hashed name are kept for later requests.
 */
import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { Answer } from './answers';
import type { Site } from './service';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.css': 'text/css; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.m4a': 'audio/mp4',
  '.mp4': 'video/mp4',
  '.webm': 'video/webm',
  '.pdf': 'application/pdf',
  '.doc': 'application/msword',
  '.docx': 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
};
const WORTH_COMPRESSING = /javascript|json|css|html|svg|ttf/;

const encoders = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes),
};

const decoded = (path: string) => {
  try {
    return decodeURIComponent(path);
  } catch {
    // A broken escape such as `%E0%` makes `decodeURIComponent` throw; the path is then used as it
    // came.
    return path;
  }
};

export const typeOf = (name: string) => TYPES[extname(name)] ?? 'application/octet-stream';

/** Serves a built web app. The address of a screen, which is no file, gets its first page. */
export function staticSite(folder: string): Site {
  const compressed = new Map<string, Promise<Buffer>>();

  const read = async (name: string) => {
    try {
      // In a name with a leading slash, `normalize` drops each `..` that would climb above the
      // root: `/../a.js` becomes `/a.js`.
      return await readFile(join(folder, normalize(name)));
    } catch {
      return undefined;
    }
  };

  /** The build puts compressed copies beside its files. */
  const pack = async (name: string, bytes: Buffer, encoding: keyof typeof encoders) =>
    (encoding === 'br' ? await read(`${name}.br`) : undefined) ?? encoders[encoding](bytes);

  const answer: Site['answer'] = async (request, _response, url) => {
    const asked = decoded(url.pathname);
    const found = asked === '/' ? undefined : await read(asked);
    // A screen's address may end in a key with a dot. But browsers say that they want a page.
    const isPage = !extname(asked) || String(request.headers.accept).includes('text/html');
    // A missing `/main.js` that a script tag asks for stays missing and gets 404, as a page in its
    // place would be run as code.
    const name = !found && isPage ? '/index.html' : asked;
    const bytes = found ?? (await read(name));
    if (!bytes) return new Answer(404, 'Not found', { 'content-type': 'text/plain' });

    const type = typeOf(name);
    // A name with a hash of the content always means the same content.
    const isHashed = /[-.][0-9a-f]{20,}\./.test(name);
    const headers: Record<string, string> = {
      'content-type': type,
      ...(isPage ? { 'x-frame-options': 'DENY' } : {}),
      'cache-control': isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    const accepted = String(request.headers['accept-encoding'] ?? '');
    // Brotli wins if both are accepted, because it comes first in the list.
    const encoding = (['br', 'gzip'] as const).find((candidate) => accepted.includes(candidate));
    if (!encoding || !WORTH_COMPRESSING.test(type)) return new Answer(200, bytes, headers);
    // Files without a hash may change under the same name, so they get an empty key, which is
    // never stored, and are packed anew.
    const key = isHashed ? `${encoding} ${name}` : '';
    const packed = compressed.get(key) ?? pack(name, bytes, encoding);
    // The promise is stored, not its result, so requests at the same time share one compression.
    if (key) compressed.set(key, packed);
    return new Answer(200, await packed, {
      ...headers,
      'content-encoding': encoding,
      vary: 'accept-encoding',
    });
  };
  return { answer };
}
