import { signal } from './engine';

export { startRecording } from './recording';
export type { RecordedSound, Recording, RecordingListeners } from './recording';
export { openSound } from './sound';
export type { Sound, SoundOptions } from './sound';
export type { Output, RecordingReport, SoundLabel, SoundState } from './types';
/** Calls report here when one begins, before they open their own sound, and when it has ended. */
export { isInCall, setInCall, watchInCall } from './turn';

/**
 * Plays a short sound of the app's own, given by `require`, beside all that is heard: a call goes on under it. Played
 * several times, it rests for `gap` milliseconds in between.
 */
export const playSignal = (sound: number, { volume = 1, times = 1, gap = 0 } = {}): void =>
  // A signal that can't be played is no failure.
  void signal(sound, { volume, times, gap }).catch(() => {});
