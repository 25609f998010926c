import { type AudioPlayer, type AudioStatus } from 'expo-audio';
import { isIos } from '../device';
import { type Engine, type EngineOptions, type SignalOptions, type SoundState, UNLOADED } from './types';
import { allowSound, loadAudio, prepareSound, releaseSound } from './library.native';
import { isInCall } from './turn';

/** Milliseconds. A stream reports less often, since it plays for long and several screens follow it. */
const REPORT_EVERY = { note: 100, stream: 500 };

/** Milliseconds in which a paused player may still report that it plays. */
const ECHO = 500;

/** Milliseconds. Android gives the earpiece up 6 seconds after any other sound of the phone, unless it is asked again. */
const EARPIECE_HOLDS = 4000;

/** iPhones would end the sound of a call that begins meanwhile; Android would keep the music of other apps paused. */
const keepAudioSessionActive = isIos;

const closed = new Set<AudioPlayer>();

/**
 * On iPhones the library switches the whole phone's sound off with the last player that goes, also that of a call. So
 * what is closed during a call goes with the next player that is closed after it.
 */
function discard(player: AudioPlayer) {
  closed.add(player);
  if (isIos && isInCall()) {
    // An iPhone goes on with what a call has interrupted, though nobody could stop it any more.
    player.replace(null);
    return;
  }
  for (const one of closed) {
    one.remove();
    one.release();
  }
  closed.clear();
}

export function openEngine({ uri, goesOnAs, report }: EngineOptions): Engine {
  let state: SoundState = UNLOADED;
  let player: AudioPlayer | undefined;
  let speed = 1;
  let earpiece = false;
  let isClosed = false;
  /** Until the first sound, reports still say that nothing plays. They don't end the wish to play. */
  let isStarting = false;
  let pausedAt = 0;
  let isPrepared = false;
  let preparedAt = 0;

  function prepare() {
    isPrepared = true;
    preparedAt = Date.now();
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
    // It was started from outside the app, which may still have the settings of another sound.
    const isForgotten = !isIos && earpiece && Date.now() - preparedAt > EARPIECE_HOLDS;
    if (playing && (!state.isPlaying || isForgotten)) prepare().catch(() => {});
    // The end is reported once, and the position stays there.
    const hasEnded = didJustFinish || (state.hasEnded && !playing);
    if (playing || hasEnded) isStarting = false;
    const isWaiting = isStarting || (isBuffering && state.isPlaying);
    const isLoaded = state.isLoaded || status.isLoaded;
    const isPlaying = !hasEnded && (playing || isWaiting);
    tell({ isLoaded, isPlaying, position: currentTime, buffered: currentTime, duration, hasEnded });
    if (!didJustFinish) return;
    // Android plays on from wherever an ended sound is taken next, even back at its beginning.
    player?.pause();
    release();
  }

  const ready = loadAudio().then(({ createAudioPlayer }) => {
    if (isClosed) return;
    const updateInterval = REPORT_EVERY[goesOnAs ? 'stream' : 'note'];
    player = createAudioPlayer(uri, { updateInterval, keepAudioSessionActive });
    player.addListener('playbackStatusUpdate', follow);
  });
  ready.catch(fail);

  async function start() {
    await ready;
    await prepare();
    await allowSound();
    // The patient may have paused it meanwhile, or a call or another sound begun.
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
      // A stream keeps its settings: the locked phone still offers to go on with it.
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
      if (player) discard(player);
      player = undefined;
      release();
    },
  };
}

/**
 * Android gives the sound to nobody else while it shows a phone call. A sound that asks for it would wait, and be heard
 * once the call is over. Only films needn't ask.
 */
async function signalOnAndroid(sound: number, { volume, times, gap }: SignalOptions) {
  const { createVideoPlayer } = await import('expo-video');
  const player = createVideoPlayer(sound);
  player.audioMixingMode = 'mixWithOthers';
  player.volume = volume;
  let left = times;
  player.addListener('playToEnd', async () => {
    left -= 1;
    if (left < 1) return player.release();
    player.pause();
    if (gap) await new Promise((resolve) => setTimeout(resolve, gap));
    player.replay();
  });
  player.addListener('statusChange', ({ status }) => {
    if (status === 'error') player.release();
  });
  player.play();
}

async function signalOnIphone(sound: number, { volume, times, gap }: SignalOptions) {
  const { createAudioPlayer } = await loadAudio();
  // A call may own the sound's settings, so they stay as they are. A film's player could change them as long as the
  // microphone is off.
  const player = createAudioPlayer(sound, { keepAudioSessionActive: true });
  player.volume = volume;
  let left = times;
  player.addListener('playbackStatusUpdate', async ({ didJustFinish, error }) => {
    if (!didJustFinish && !error) return;
    left -= 1;
    if (error || left < 1) return discard(player);
    await player.seekTo(0);
    if (gap) await new Promise((resolve) => setTimeout(resolve, gap));
    player.play();
  });
  await allowSound().catch(() => {});
  player.play();
}

export const signal = (sound: number, options: SignalOptions) =>
  isIos ? signalOnIphone(sound, options) : signalOnAndroid(sound, options);
