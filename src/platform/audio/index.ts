export { startRecording } from './recording';
export type { RecordedSound, Recording, RecordingListeners, RecordingReport } from './recording';
export { openSound } from './sound';
export type { Sound, SoundOptions } from './sound';
export type { Output, SoundLabel, SoundState } from './engine-types';
/** The calls say that one begins before they open their own sound, and when it has ended. */
export { isInCall, setInCall, watchInCall } from './turn';
