import { asList, asRecord, asText } from './read';
import { type PageEnvelope } from '../query/page-envelope';

/** A page of the server with its records read. */
export function readPage<Item>(
  body: unknown,
  read: (entry: unknown) => Item,
): PageEnvelope<Item> & { data: Item[] } {
  const page = asRecord(body);
  // Some lists give the number of pages under another name.
  const pageCount = (page.pageCount ?? page.totalPages) as number | undefined;
  return { ...page, pageCount, data: asList(page.data, read) };
}

/** Milliseconds since 1970, which may come as their text, or a date in words. */
export const readTime = (value: unknown) =>
  typeof value === 'number' || /^\d{13}$/.test(asText(value)) ? Number(value) : asText(value);
