import { unzlibSync } from 'fflate';

/** Reads one letter for each byte, for which phones have nothing. Any other way damages the packed parts. */
function latin(bytes: Uint8Array) {
  const parts = [];
  // A single call can only take so many letters.
  for (let at = 0; at < bytes.length; at += 8192) {
    // Spread out, a phone would hand them over one by one, which takes seconds for a large document.
    parts.push(String.fromCharCode.apply(null, bytes.subarray(at, at + 8192) as unknown as number[]));
  }
  return parts.join('');
}

const MEGABYTE = 1024 ** 2;

/** Lets the app answer to taps after each megabyte. */
async function latinByAndBy(bytes: Uint8Array) {
  let text = '';
  for (let at = 0; at < bytes.length; at += MEGABYTE) {
    text += latin(bytes.subarray(at, at + MEGABYTE));
    await new Promise((resolve) => setTimeout(resolve));
  }
  return text;
}

/** The innermost dictionary around this place. */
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

/** The pages of a document form a tree, whose root has their number. */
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
      return [latin(unzlibSync(bytes.subarray(start, end)))];
    } catch {
      return [];
    }
  });
}

/** How many pages a PDF has; 0 when it doesn't say, as with a document that asks for a password. */
export async function countPages(bytes: Uint8Array): Promise<number> {
  const text = await latinByAndBy(bytes);
  return Math.max(0, ...[text, ...packedParts(text, bytes)].flatMap(countsIn));
}
