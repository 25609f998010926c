import type { IncomingMessage } from 'node:http';
import { fail } from './answers';

export type Upload = { name: string; type: string; bytes: Buffer };

export async function readBody(request: IncomingMessage): Promise<Record<string, unknown>> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const bytes = Buffer.concat(chunks);
  if (!bytes.length) return {};
  const type = request.headers['content-type'] ?? '';
  if (type.startsWith('multipart/form-data')) return readForm(bytes, type);
  // The realtime database's client renews its sign-in in this way.
  if (type.startsWith('application/x-www-form-urlencoded')) {
    return Object.fromEntries(new URLSearchParams(bytes.toString()));
  }
  try {
    return JSON.parse(bytes.toString()) as Record<string, unknown>;
  } catch {
    return fail(400, { error: 'The body is not JSON.' });
  }
}

/** A form's files become `Upload` records, its other fields texts. */
async function readForm(bytes: Buffer, type: string) {
  const fields: Record<string, unknown> = {};
  const body = new Response(new Uint8Array(bytes), { headers: { 'content-type': type } });
  // The types here are React Native's, which know less about a form than Node does.
  const form = (await body.formData()) as unknown as Iterable<[string, string | File]>;
  for (const [name, value] of form) {
    fields[name] =
      typeof value === 'string'
        ? value
        : { name: value.name, type: value.type, bytes: Buffer.from(await value.arrayBuffer()) };
  }
  return fields;
}
