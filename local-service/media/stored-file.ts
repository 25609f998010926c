import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { draw } from '../pictures/picture';
import { typeOf } from '../static';
import { pdf } from './pdf';
import { recording } from './recording';

const portraits = new Map<string, Buffer>();

function portrait(name: string) {
  const known = portraits.get(name);
  if (known) return known;
  const drawing = draw(name);
  if (!drawing) return undefined;
  const bytes = new Resvg(drawing, { fitTo: { mode: 'width', value: 256 } }).render().asPng();
  portraits.set(name, bytes);
  return bytes;
}

/** Records may name any file: what it holds follows from its ending, so that no domain has to bring bytes. */
export function storedFile(name: string): { type: string; bytes: string | Buffer } | undefined {
  const type = typeOf(name);
  if (type === 'image/svg+xml') {
    const drawing = draw(name);
    return drawing ? { type, bytes: drawing } : undefined;
  }
  if (type === 'image/png') {
    const bytes = portrait(name);
    return bytes && { type, bytes };
  }
  if (type === 'video/mp4') return { type, bytes: readFileSync(join(__dirname, 'wide.mp4')) };
  if (type.startsWith('audio/'))
    return { type: 'audio/wav', bytes: recording(name.startsWith('voice') ? 6 : 40) };
  return type === 'application/pdf' ? { type, bytes: pdf('Halvio', [name]) } : undefined;
}
