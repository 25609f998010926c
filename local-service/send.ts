/*
 * Writes an answer to the response: status 0 cuts the connection, a body with its own content type
 * goes out as bytes, whole or in part, and the rest becomes JSON.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Answer } from './answers';

export function sendAnswer(
  request: IncomingMessage,
  response: ServerResponse,
  { status, body, headers }: Answer,
  outgoing: (text: string) => string,
) {
  if (status === 0) return void response.destroy();
  if (headers['content-type']) {
    const bytes = Buffer.from(typeof body === 'string' ? outgoing(body) : (body as Uint8Array));
    const range = status === 200 ? rangeOf(request.headers.range, bytes.length) : undefined;
    if (!range)
      return void response
        .writeHead(status, { 'accept-ranges': 'bytes', 'content-length': bytes.length, ...headers })
        .end(bytes);
    const [from, to] = range;
    const place = { 'content-range': `bytes ${from}-${to}/${bytes.length}`, 'content-length': to + 1 - from };
    return void response.writeHead(206, { ...headers, ...place }).end(bytes.subarray(from, to + 1));
  }
  if (status === 204) return void response.writeHead(status, headers).end();
  response.writeHead(status, { ...headers, 'content-type': 'application/json; charset=utf-8' });
  response.end(outgoing(JSON.stringify(body ?? {})));
}

/** Players request a film or a recording in parts. */
function rangeOf(header: string | undefined, length: number): [number, number] | undefined {
  // Needs a start. A missing header, `bytes=-500` or a list of ranges gives undefined, and the
  // whole body is sent.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(header ?? '') ?? [];
  if (from === undefined || Number(from) >= length) return undefined;
  // Both ends are inclusive: of 1000 bytes, `bytes=900-` and `bytes=900-5000` both mean 900 to
  // 999.
  return [Number(from), Math.min(to ? Number(to) : length - 1, length - 1)];
}
