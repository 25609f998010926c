import { Image } from 'expo-image';

/** Brings pictures into the cache before a screen asks for them. Those that fail are fetched when they are drawn. */
export function preloadImages(uris: string[]): void {
  if (uris.length) void Promise.resolve(Image.prefetch(uris, 'memory-disk')).catch(() => {});
}
