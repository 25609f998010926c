import { isStaging } from '@/foundation/constants';
import { playSignal } from '@/platform/audio';

const END_SOUND = require('@/assets/end-call-sound.wav');

/** Milliseconds before the end of a session. */
const ALERTS = isStaging ? [840_000, 780_000, 720_000, 660_000] : [300_000, 30_000, 20_000, 10_000];

const ring = () => playSignal(END_SOUND, { volume: 0.5, times: 3, gap: 1000 });

/** Lets the patient hear that the session comes to its end. What would have been heard earlier is left out. */
export function warnBefore(end: number): () => void {
  const timers = ALERTS.map((offset) => end - offset - Date.now())
    .filter((delay) => delay >= 0)
    .map((delay) => setTimeout(ring, delay));
  return () => timers.forEach(clearTimeout);
}
