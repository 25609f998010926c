import { asList, asRecord, asText } from './read';
import { type PageEnvelope } from '@/server/query/paged/page-envelope';

/** A page of the server with its records read. */
export function readPage<Item>(
  body: unknown,
  read: (entry: unknown) => Item,
): PageEnvelope<Item> & { data: Item[] } {
  const page = asRecord(body);
  return { ...page, data: asList(page.data, read) };
}

/** Milliseconds since 1970, or a date in words. */
export const readTime = (value: unknown) => (typeof value === 'number' ? value : asText(value));
