import { here } from '../addresses';
import { blurHash } from './blur-hash';
import { toPixels, toSvg, type Drawing } from './drawing';
import { man, woman } from './people';
import { mood, scene } from './scenes';

const KINDS = {
  woman,
  man,
  /** Wide: programs, courses, events, articles. */
  cover: scene('cover'),
  /** Very wide. */
  banner: scene('banner'),
  /** As tall as a phone. */
  story: scene('story'),
  square: scene('square'),
  /** The seeds 0 to 4 go from glad to troubled. */
  mood,
} satisfies Record<string, (seed: string) => Drawing>;

export type PictureKind = keyof typeof KINDS;
export type Picture = {
  /** The name of the file, which most records have. It is served under the main server's `assets/`. */
  file: string;
  /** The full address, for records that have one. */
  url: string;
  blurHash: string;
};

/** Long lists have many faces. Like real ones, these are bitmaps: browsers decode them in the background. */
const isPortrait = (kind: string) => kind === 'woman' || kind === 'man';

const made = new Map<string, Picture>();

/** A picture of that kind; the same seed always gives the same one. */
export function picture(kind: PictureKind, seed: number | string): Picture {
  const file = `${kind}-${seed}.${isPortrait(kind) ? 'png' : 'svg'}`;
  const known = made.get(file);
  if (known) return known;
  const pixels = toPixels(KINDS[kind](String(seed)), 24);
  const fresh = { file, url: here(`server/assets/${file}`), blurHash: blurHash(pixels) };
  made.set(file, fresh);
  return fresh;
}

export function draw(file: string): string | undefined {
  const [, kind, seed] = /^([a-z]+)-([\w-]+)\.(?:svg|png)$/.exec(file) ?? [];
  if (!kind || !seed || !Object.hasOwn(KINDS, kind)) return undefined;
  return toSvg(KINDS[kind as PictureKind](seed));
}
