/** Times are in seconds; the duration is 0 until it is known. */
export type SoundState = {
  isPlaying: boolean;
  position: number;
  duration: number;
  hasEnded: boolean;
  hasFailed: boolean;
};

export type Output = 'loudspeaker' | 'earpiece';

/** What a locked phone shows of a sound that goes on. */
export type SoundLabel = { title: string; artist?: string; artworkUrl?: string };

export type Engine = {
  play: () => void;
  pause: () => void;
  seek: (seconds: number) => void;
  setSpeed: (speed: number) => void;
  setOutput: (output: Output) => void;
  close: () => void;
};
export type EngineOptions = { uri: string; goesOnAs?: SoundLabel; report: (state: SoundState) => void };
