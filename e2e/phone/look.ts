import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/phone';
import { drawScreen } from '../../scripts/phone/drawing';
import { type Phone } from './journeys';

const drawn = new Map<string, number>();

/** Draws what the phone shows now. Gives the picture's file. */
export function lookAt(phone: Phone, kind: string, name: string) {
  const { width, height } = phone.screen;
  const folder = join(root, '.cache/looks', `${kind} ${width}x${height}`.replaceAll(' ', '-'));
  mkdirSync(folder, { recursive: true });
  const times = (drawn.get(name) ?? 0) + 1;
  drawn.set(name, times);
  const file = join(folder, `${name}${times > 1 ? `-${times}` : ''}.png`);
  drawScreen(phone, file);
  return file;
}
