import { makeWatched } from '../watched';
import { openEngine } from './engine';
import { type Output, type SoundLabel, type SoundState, UNLOADED } from './types';
import { leaveTurn, takeTurn } from './turn';

export type SoundOptions = {
  /** The length, if it is known. Recordings made in a browser don't tell theirs. */
  duration?: number;
  /** Makes it a stream with this label, which goes on behind other apps and while the phone is locked. */
  goesOnAs?: SoundLabel;
};

export type Sound = {
  /** Made for `useSyncExternalStore`, together with `watch`. */
  get: () => SoundState;
  watch: (listener: () => void) => () => void;
  /** Stops other sounds, and starts from the beginning after the end. Does nothing during a call. */
  play: () => void;
  pause: () => void;
  /** Resolves when the new place is reached. */
  seek: (seconds: number) => Promise<void>;
  setSpeed: (speed: number) => void;
  setOutput: (output: Output) => void;
  /** Stops for good. A screen has to close its sounds when it is left, or they play on. */
  close: () => void;
};

export function openSound(uri: string, { duration = 0, goesOnAs }: SoundOptions = {}): Sound {
  const state = makeWatched<SoundState>({ ...UNLOADED, duration });
  const engine = openEngine({
    uri,
    goesOnAs,
    report(next) {
      // A locked phone or headphones can start it too, without regard to a call or another sound.
      if (next.isPlaying && !takeTurn(engine.pause)) return engine.pause();
      if (next.hasEnded || next.hasFailed) leaveTurn(engine.pause);
      state.set({ ...next, duration: next.duration || duration });
    },
  });

  return {
    get: state.get,
    watch: state.watch,
    play() {
      if (!takeTurn(engine.pause)) return;
      if (state.get().hasEnded) void engine.seek(0);
      engine.play();
    },
    pause() {
      leaveTurn(engine.pause);
      engine.pause();
    },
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
