import { makeWatched } from '../watched';
import { openEngine } from './engine';
import { type Output, type SoundLabel, type SoundState } from './engine-types';
import { isInCall, leaveTurn, takeTurn } from './turn';

export type SoundOptions = {
  /** The known length. Recordings made in a browser don't tell theirs. */
  duration?: number;
  /** Makes a stream of it, which goes on behind other apps and with the phone locked, under this label. */
  goesOnAs?: SoundLabel;
};

export type Sound = {
  /** With `watch` for `useSyncExternalStore`. */
  get: () => SoundState;
  watch: (listener: () => void) => () => void;
  /** Stops what else is heard. Does nothing during a call. */
  play: () => void;
  pause: () => void;
  seek: (seconds: number) => void;
  setSpeed: (speed: number) => void;
  setOutput: (output: Output) => void;
  /** Stops for good. Whoever opened the sound calls it when they leave. */
  close: () => void;
};

export function openSound(uri: string, { duration = 0, goesOnAs }: SoundOptions = {}): Sound {
  const state = makeWatched<SoundState>({
    isPlaying: false,
    position: 0,
    duration,
    hasEnded: false,
    hasFailed: false,
  });
  const engine = openEngine({
    uri,
    goesOnAs,
    report(next) {
      // The controls of a locked phone start it too, and they know nothing of a call.
      if (next.isPlaying && isInCall()) engine.pause();
      else state.set({ ...next, duration: next.duration || duration });
    },
  });

  return {
    get: state.get,
    watch: state.watch,
    play() {
      if (!takeTurn(engine.pause)) return;
      if (state.get().hasEnded) engine.seek(0);
      engine.play();
    },
    pause: engine.pause,
    seek: engine.seek,
    setSpeed: engine.setSpeed,
    setOutput: engine.setOutput,
    close() {
      leaveTurn(engine.pause);
      engine.close();
      state.set({ ...state.get(), isPlaying: false });
    },
  };
}
