import { type AudioPlayer, type AudioStatus } from 'expo-audio';
import { type Engine, type EngineOptions, type SignalOptions, type SoundState, UNLOADED } from './types';
import { loadAudio, prepareSound, releaseSound } from './library.native';

/** In milliseconds. A stream plays for long and is followed by several screens. */
const REPORT_EVERY = { note: 100, stream: 500 };

/** For so long a paused player may still report that it plays. */
const ECHO = 500;

export function openEngine({ uri, goesOnAs, report }: EngineOptions): Engine {
  let state: SoundState = UNLOADED;
  let player: AudioPlayer | undefined;
  let speed = 1;
  let earpiece = false;
  let isClosed = false;
  /** Reports between the wish to play and the first sound still say that nothing plays. */
  let isStarting = false;
  let pausedAt = 0;
  let isPrepared = false;

  function prepare() {
    isPrepared = true;
    return prepareSound({ earpiece, goesOn: Boolean(goesOnAs) });
  }
  function release() {
    if (isPrepared) releaseSound().catch(() => {});
    isPrepared = false;
  }

  function tell(part: Partial<SoundState>) {
    if (isClosed) return;
    state = { ...state, ...part };
    report(state);
  }
  function fail() {
    isStarting = false;
    tell({ isPlaying: false, hasFailed: true });
  }

  function follow(status: AudioStatus) {
    const { error, playing, didJustFinish, isBuffering, currentTime, duration } = status;
    if (error) return fail();
    if (playing && Date.now() - pausedAt < ECHO) return;
    // Started from outside the app, whose settings may be those of another sound.
    if (playing && !state.isPlaying) prepare().catch(() => {});
    // The end is reported once, and the position stays there.
    const hasEnded = didJustFinish || (state.hasEnded && !playing);
    if (playing || hasEnded) isStarting = false;
    const isWaiting = isStarting || (isBuffering && state.isPlaying);
    const isLoaded = state.isLoaded || status.isLoaded;
    const isPlaying = !hasEnded && (playing || isWaiting);
    tell({ isLoaded, isPlaying, position: currentTime, buffered: currentTime, duration, hasEnded });
    if (didJustFinish) release();
  }

  const ready = loadAudio().then(({ createAudioPlayer }) => {
    if (isClosed) return;
    const updateInterval = REPORT_EVERY[goesOnAs ? 'stream' : 'note'];
    player = createAudioPlayer(uri, { updateInterval, keepAudioSessionActive: true });
    player.addListener('playbackStatusUpdate', follow);
  });
  ready.catch(fail);

  async function start() {
    await ready;
    await prepare();
    // A pause, a call or another sound may have come in between.
    if (!player || !isStarting) return;
    if (goesOnAs) player.setActiveForLockScreen(true, goesOnAs);
    player.setPlaybackRate(speed, 'high');
    player.play();
  }

  return {
    play() {
      isStarting = true;
      pausedAt = 0;
      tell({ isPlaying: true, hasEnded: false, hasFailed: false });
      start().catch(fail);
    },
    pause() {
      isStarting = false;
      pausedAt = Date.now();
      player?.pause();
      tell({ isPlaying: false });
      // The locked phone still offers to go on with a stream.
      if (!goesOnAs) release();
    },
    async seek(seconds) {
      tell({ position: seconds, hasEnded: false });
      await ready.then(() => player?.seekTo(seconds)).catch(() => {});
    },
    setSpeed(next) {
      speed = next;
      player?.setPlaybackRate(speed, 'high');
    },
    setOutput(output) {
      earpiece = output === 'earpiece';
      if (state.isPlaying) prepare().catch(() => {});
    },
    close() {
      isStarting = false;
      isClosed = true;
      player?.pause();
      if (goesOnAs) player?.clearLockScreenControls();
      player?.remove();
      player?.release();
      player = undefined;
      release();
    },
  };
}

export async function signal(sound: number, { volume, times, gap }: SignalOptions) {
  const { createAudioPlayer } = await loadAudio();
  // Neither the sound's settings nor its session are touched: they may be a call's.
  const player = createAudioPlayer(sound, { keepAudioSessionActive: true });
  player.volume = volume;
  let left = times;
  player.addListener('playbackStatusUpdate', async ({ didJustFinish, error }) => {
    if (!didJustFinish && !error) return;
    left -= 1;
    if (error || left < 1) {
      player.remove();
      player.release();
      return;
    }
    await player.seekTo(0);
    if (gap) await new Promise((resolve) => setTimeout(resolve, gap));
    player.play();
  });
  player.play();
}
