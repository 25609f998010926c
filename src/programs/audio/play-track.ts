import { store } from '@/foundation/store';
import {
  onError,
  onLoad,
  onLoadStart,
  onProgress,
  setData,
  setIsFinished,
  setIsPlaying,
  setSeekValue,
  trackTitle,
} from '@/foundation/store/slices/audio';
import { isInCall, openSound, type Output, type Sound } from '@/platform/audio';
import { mayOpen } from '@/platform/web-page/address';

/** Loads a track of a joined program and plays it. One that is playing already starts again. */
export function playTrack(track: Parameters<typeof setData>[0]) {
  // The player belongs to no screen: it starts within the tap, as browsers want it, and outlives the screen.
  if (!isReady) startPlayer();
  isReady = true;
  store.dispatch(setData(track));
}

let isReady = false;

/** In seconds. Controls follow steps of this length. */
const STEP = 0.5;

/**
 * Carries out what the controls write into the store, and writes there what is heard: a call, a film or a voice message
 * stops the track as well. It ends with the track, which a sign-out takes away.
 */
function startPlayer() {
  const audio = () => store.getState().audio;
  let sound: Sound | undefined;
  let done = {
    key: null as string | null,
    isPlaying: false,
    output: 'speaker',
    seekValue: null as number | null,
  };
  let told = { position: 0, buffered: 0 };
  let isRewinding = false;

  function load() {
    const last = sound;
    sound = undefined;
    last?.close();
    const { data } = audio();
    if (!data.key) return;
    Object.assign(done, { isPlaying: false, output: 'speaker', seekValue: null });
    told = { position: 0, buffered: 0 };
    isRewinding = false;
    store.dispatch(onLoadStart());
    const address = data.audioItem?.track?.trackPath ?? '';
    if (!mayOpen(address)) return void store.dispatch(onError());
    // A locked phone shows this to others, and the name of the program would say too much about the patient.
    const opened = openSound(address, { goesOnAs: { title: trackTitle(data) ?? '', artist: 'Halvio' } });
    sound = opened;
    opened.watch(() => {
      if (sound === opened) follow(opened);
    });
    opened.play();
  }

  function follow(opened: Sound) {
    const { isLoaded, isPlaying, position, duration, buffered, hasEnded, hasFailed } = opened.get();
    const { isLoading, isError } = audio().audioState;
    if (isError || isRewinding) return;
    if (hasFailed) return void store.dispatch(onError());
    if (isLoading) {
      if (!isLoaded) return;
      done.isPlaying = true;
      store.dispatch(onLoad({ duration, progress: duration ? position / duration : 0 }));
    }
    if (hasEnded) {
      isRewinding = true;
      done.isPlaying = false;
      store.dispatch(setIsFinished(true));
      told = { position: 0, buffered };
      return void opened.seek(0).then(() => {
        if (sound === opened) isRewinding = false;
      });
    }
    if (isPlaying !== audio().audioState.isPlaying) {
      done.isPlaying = isPlaying;
      store.dispatch(setIsPlaying(isPlaying));
    }
    const isNews =
      Math.abs(position - told.position) >= STEP ||
      Math.abs(buffered - told.buffered) >= STEP ||
      (duration > 0 && !audio().audioState.duration);
    if (!isNews) return;
    told = { position, buffered };
    store.dispatch(onProgress({ currentTime: position, playableDuration: buffered, duration }));
  }

  async function seek(opened: Sound, seconds: number) {
    await opened.seek(seconds);
    // Another place may have been chosen since, or another track.
    if (sound !== opened || done.seekValue !== seconds) return;
    store.dispatch(onProgress({ currentTime: seconds, playableDuration: opened.get().buffered }));
    store.dispatch(setSeekValue({ seekValue: null }));
  }

  store.subscribe(() => {
    const { data, audioState } = audio();
    if (data.key !== done.key) {
      done.key = data.key;
      return load();
    }
    if (!sound) return;
    const { isPlaying, seekValue, audioOutput } = audioState;
    const before = done;
    done = { key: data.key, isPlaying, output: audioOutput, seekValue };
    if (audioOutput !== before.output) sound.setOutput(audioOutput as Output);
    if (seekValue !== before.seekValue && seekValue !== null) void seek(sound, seekValue);
    if (isPlaying === before.isPlaying) return;
    if (!isPlaying) return sound.pause();
    sound.play();
    if (!isInCall()) return;
    // The track stays silent then.
    done.isPlaying = false;
    store.dispatch(setIsPlaying(false));
  });
}
