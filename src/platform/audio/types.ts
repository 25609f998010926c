import { type LocalFile } from '../files';

/** Times are in seconds. */
export type SoundState = {
  /** Also false in browsers that load nothing before the first tap on play. */
  isLoaded: boolean;
  isPlaying: boolean;
  position: number;
  /** 0 until it is known. */
  duration: number;
  /** How far it can be heard without waiting. Phones don't tell, so there it is the position. */
  buffered: number;
  hasEnded: boolean;
  /** To try again, open the sound again. */
  hasFailed: boolean;
};

export type Output = 'speaker' | 'earpiece';

/** What a locked phone shows of a sound that goes on. */
export type SoundLabel = { title: string; artist?: string; artworkUrl?: string };

export type Engine = {
  play: () => void;
  pause: () => void;
  seek: (seconds: number) => Promise<void>;
  setSpeed: (speed: number) => void;
  setOutput: (output: Output) => void;
  close: () => void;
};
export type EngineOptions = {
  uri: string;
  goesOnAs?: SoundLabel;
  report: (state: SoundState) => void;
};

/** Milliseconds of rest between two repeats. */
export type SignalOptions = { volume: number; times: number; gap: number };

export const UNLOADED: SoundState = {
  isLoaded: false,
  isPlaying: false,
  position: 0,
  duration: 0,
  buffered: 0,
  hasEnded: false,
  hasFailed: false,
};

/** The seconds so far, and the level in decibels: 0 is the loudest, silence lies far below. */
export type RecordingReport = { position: number; level: number };

/** Records from the moment it is opened. */
export type Recorder = {
  /** Nothing while the recorder stands still, for instance when the app is behind others. */
  look: () => RecordingReport | undefined;
  /** Switches the microphone off. Gives nothing when the recording is too short to become a file. */
  stop: () => Promise<LocalFile | undefined>;
};

export const SILENCE = -160;
