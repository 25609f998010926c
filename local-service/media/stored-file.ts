import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import type { Upload } from '../bodies';
import { draw } from '../pictures/picture';
import { typeOf } from '../static';
import { pdf } from './pdf';
import { recording } from './recording';
import { word } from './word';

const bitmaps = new Map<string, Buffer>();

/** Faces are shown small, but photos in a chat fill the screen. */
function bitmap(name: string) {
  const known = bitmaps.get(name);
  if (known) return known;
  const drawing = draw(name);
  if (!drawing) return undefined;
  const value = /^(wo)?man-/.test(name) ? 256 : 800;
  // The drawings have no text, and reading the computer's fonts takes long.
  const options = { fitTo: { mode: 'width', value }, font: { loadSystemFonts: false } } as const;
  const bytes = new Resvg(drawing, options).render().asPng();
  bitmaps.set(name, bytes);
  return bytes;
}

/** Types that a browser shows or plays, but never runs. */
const UPLOADS = [
  'jpg',
  'jpeg',
  'png',
  'webp',
  'gif',
  'm4a',
  'mp3',
  'wav',
  'mp4',
  'webm',
  'pdf',
  'doc',
  'docx',
];

/** The ending that an upload is stored with: that of its name, or else the usual one of its type. */
export function endingOf({ name, type }: Upload) {
  const ending = name.split('.').at(-1)!.toLowerCase();
  if (UPLOADS.includes(ending)) return ending;
  const kind = type.split(';')[0]!;
  return UPLOADS.find((one) => typeOf(`file.${one}`) === kind || `audio/${one}` === kind) ?? 'bin';
}

const numberIn = (name: string) => Number(/^\w+-(\d+)/.exec(name)?.[1] ?? 1);

/** Makes any file that records name. The contents depend on its ending, so records needn't bring any. */
export function storedFile(name: string): { type: string; bytes: string | Buffer } | undefined {
  const type = typeOf(name);
  if (type === 'image/svg+xml') {
    const drawing = draw(name);
    return drawing ? { type, bytes: drawing } : undefined;
  }
  if (type === 'image/png') {
    const bytes = bitmap(name);
    return bytes && { type, bytes };
  }
  if (type === 'video/mp4') return { type, bytes: readFileSync(join(__dirname, 'wide.mp4')) };
  // The name of a voice note has its seconds, and that of a document its pages.
  if (type.startsWith('audio/'))
    return { type: 'audio/wav', bytes: recording(name.startsWith('voice') ? numberIn(name) : 40) };
  if (name.endsWith('.docx')) return { type, bytes: word('Halvio', name) };
  const pages = name.startsWith('document') ? numberIn(name) : 1;
  return type === 'application/pdf' ? { type, bytes: pdf('Halvio', [name], pages) } : undefined;
}
