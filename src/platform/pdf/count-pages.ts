import { unzlibSync } from 'fflate';

const latin = new TextDecoder('latin1');

/** The innermost dictionary that holds the place. */
function dictionaryAround(text: string, place: number) {
  let depth = 0;
  let start = place;
  for (; start > 0; start -= 1) {
    const two = text.slice(start - 1, start + 1);
    if (two === '>>') depth += 1;
    else if (two !== '<<') continue;
    else if (depth === 0) break;
    else depth -= 1;
    start -= 1;
  }
  depth = 0;
  let end = place;
  for (; end < text.length; end += 1) {
    const two = text.slice(end, end + 2);
    if (two === '<<') depth += 1;
    else if (two !== '>>') continue;
    else if (depth === 0) break;
    else depth -= 1;
    end += 1;
  }
  return text.slice(start, end);
}

/** A document has a tree of pages; its root counts them all. */
const countsIn = (text: string) =>
  [...text.matchAll(/\/Type\s*\/Pages\b/g)].map(({ index }) =>
    Number(/\/Count\s+(\d+)/.exec(dictionaryAround(text, index))?.[1] ?? 0),
  );

/** Newer documents pack their parts together. */
function packedParts(text: string, bytes: Uint8Array) {
  return [...text.matchAll(/\/Type\s*\/ObjStm\b[^]*?stream\r?\n/g)].flatMap(({ index, 0: head }) => {
    const start = index + head.length;
    const end = text.indexOf('endstream', start);
    try {
      return [latin.decode(unzlibSync(bytes.subarray(start, end)))];
    } catch {
      return [];
    }
  });
}

/** How many pages a PDF has; 0 when it doesn't say, as with a document that asks for a password. */
export function countPages(bytes: Uint8Array): number {
  const text = latin.decode(bytes);
  return Math.max(0, ...[text, ...packedParts(text, bytes)].flatMap(countsIn));
}
