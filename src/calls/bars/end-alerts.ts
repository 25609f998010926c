import { isStaging } from '@/foundation/constants';
import { atServerTime, serverNow } from '@/foundation/server-time';
import { playSignal } from '@/platform/audio';

const END_SOUND = require('@/assets/end-call-sound.wav');

/** Milliseconds before the end of a session. */
const ALERTS = isStaging ? [840_000, 780_000, 720_000, 660_000] : [300_000, 30_000, 20_000, 10_000];

/** An alert that comes later than this, after the phone has slept or its clock was put right, would mislead. */
const LATEST = 5000;

const ring = () => playSignal(END_SOUND, { volume: 0.5, times: 3, gap: 1000 });

/** Lets the patient hear that the session comes to its end. What would have been heard earlier is left out. */
export function warnBefore(end: number): () => void {
  const stops = ALERTS.map((offset) => end - offset)
    .filter((moment) => moment >= serverNow())
    .map((moment) => atServerTime(moment, () => serverNow() < moment + LATEST && ring()));
  return () => stops.forEach((stop) => stop());
}
