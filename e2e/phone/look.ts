import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/phone';
import { drawScreen } from '../../scripts/phone/drawing';
import { type Phone } from './journeys';

const drawn = new Map<string, number>();

/** Some animations never end. */
const LONGEST = 3000;

/** Draws what the phone shows once its animations have ended: figures roll to their value. Gives the picture's file. */
export async function lookAt(phone: Phone, kind: string, name: string) {
  const { restless } = phone.layout;
  await phone
    .until(
      () => !restless.lasts().animating,
      () => '',
      LONGEST,
    )
    .catch(() => {});
  const { width, height } = phone.screen;
  const folder = join(root, '.cache/looks', `${kind} ${width}x${height}`.replaceAll(' ', '-'));
  mkdirSync(folder, { recursive: true });
  const times = (drawn.get(name) ?? 0) + 1;
  drawn.set(name, times);
  const file = join(folder, `${name}${times > 1 ? `-${times}` : ''}.png`);
  drawScreen(phone, file);
  return file;
}
