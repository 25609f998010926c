import { type AudioPlayer, type AudioStatus } from 'expo-audio';
import { type Engine, type EngineOptions, type SoundState } from './engine-types';
import { loadAudio, prepareSound } from './library';

const REPORT_EVERY = 100;

export function openEngine({ uri, goesOnAs, report }: EngineOptions): Engine {
  const goesOn = Boolean(goesOnAs);
  let state: SoundState = { isPlaying: false, position: 0, duration: 0, hasEnded: false, hasFailed: false };
  let player: AudioPlayer | undefined;
  let speed = 1;
  let earpiece = false;
  let isClosed = false;
  /** Reports between the wish to play and the first sound still say that nothing plays. */
  let isStarting = false;

  function tell(part: Partial<SoundState>) {
    if (isClosed) return;
    state = { ...state, ...part };
    report(state);
  }
  function fail() {
    isStarting = false;
    tell({ isPlaying: false, hasFailed: true });
  }

  function follow({ error, playing, didJustFinish, isBuffering, currentTime, duration }: AudioStatus) {
    if (error) return fail();
    // The end is reported once, and the position stays there.
    const hasEnded = didJustFinish || (state.hasEnded && !playing);
    if (playing || hasEnded) isStarting = false;
    const isWaiting = isStarting || (isBuffering && state.isPlaying);
    tell({ isPlaying: !hasEnded && (playing || isWaiting), position: currentTime, duration, hasEnded });
  }

  const ready = loadAudio().then(({ createAudioPlayer }) => {
    if (isClosed) return;
    player = createAudioPlayer(uri, { updateInterval: REPORT_EVERY });
    player.addListener('playbackStatusUpdate', follow);
  });
  ready.catch(fail);

  async function start() {
    await ready;
    await prepareSound({ earpiece, goesOn });
    // A pause, a call or another sound may have come in between.
    if (!player || !isStarting) return;
    if (goesOnAs) player.setActiveForLockScreen(true, goesOnAs);
    player.setPlaybackRate(speed, 'high');
    player.play();
  }

  return {
    play() {
      isStarting = true;
      tell({ isPlaying: true, hasEnded: false, hasFailed: false });
      start().catch(fail);
    },
    pause() {
      isStarting = false;
      player?.pause();
      tell({ isPlaying: false });
    },
    seek(seconds) {
      tell({ position: seconds, hasEnded: false });
      ready.then(() => player?.seekTo(seconds)).catch(() => {});
    },
    setSpeed(next) {
      speed = next;
      player?.setPlaybackRate(speed, 'high');
    },
    setOutput(output) {
      earpiece = output === 'earpiece';
      if (state.isPlaying) prepareSound({ earpiece, goesOn }).catch(() => {});
    },
    close() {
      isStarting = false;
      isClosed = true;
      player?.pause();
      if (goesOnAs) player?.clearLockScreenControls();
      player?.remove();
    },
  };
}
