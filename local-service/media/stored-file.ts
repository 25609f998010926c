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

const film = (shape: 'wide' | 'tall') => readFileSync(join(__dirname, `${shape}.mp4`));

/**
 * Records may name any file: what it holds follows from its ending, so that no domain has to bring bytes.
 * Films for stories are as tall as a phone, all others are wide.
 */
export function storedFile(
  folder: string,
  name: string,
): { type: string; bytes: string | Buffer } | undefined {
  const type = typeOf(name);
  if (type === 'image/svg+xml') {
    const drawing = draw(name);
    return drawing ? { type, bytes: drawing } : undefined;
  }
  if (type === 'image/png') {
    const bytes = portrait(name);
    return bytes && { type, bytes };
  }
  if (type === 'video/mp4') return { type, bytes: film(folder === 'stories' ? 'tall' : 'wide') };
  if (type.startsWith('audio/'))
    return { type: 'audio/wav', bytes: recording(name.startsWith('voice') ? 6 : 40) };
  if (type === 'application/pdf') return { type, bytes: pdf('Halvio', [name]) };
  // A highlight's cover is asked for by the highlight's id alone.
  return folder === 'highlights' ? { type: 'image/svg+xml', bytes: draw(`square-${name}.svg`)! } : undefined;
}
