import { Asset } from 'expo-asset';
import { bufferedOf } from './buffered.web';
import { type Engine, type EngineOptions, type SignalOptions } from './types';

const EVENTS = [
  'loadedmetadata',
  'play',
  'pause',
  'timeupdate',
  'progress',
  'seeked',
  'durationchange',
  'ended',
  'error',
];

/** The page's own player. It starts within the tap, as some browsers want, and plays on in a hidden page. */
export function openEngine({ uri, goesOnAs, report }: EngineOptions): Engine {
  const media = new Audio(uri);
  const tell = () =>
    report({
      isLoaded: media.readyState >= media.HAVE_METADATA,
      isPlaying: !media.paused && !media.ended && !media.error,
      position: media.currentTime,
      duration: Number.isFinite(media.duration) ? media.duration : 0,
      buffered: bufferedOf(media),
      hasEnded: media.ended,
      hasFailed: media.error !== null,
    });
  EVENTS.forEach((event) => media.addEventListener(event, tell));

  function label(shown: typeof goesOnAs) {
    if (!goesOnAs || !('mediaSession' in navigator)) return;
    const { artworkUrl, ...texts } = shown ?? {};
    const artwork = artworkUrl ? [{ src: artworkUrl }] : [];
    navigator.mediaSession.metadata = shown ? new MediaMetadata({ ...texts, artwork }) : null;
  }

  return {
    play() {
      label(goesOnAs);
      // This fails when the browser refuses, or after an early pause. Either way the player reports a pause.
      media.play().catch(tell);
    },
    pause: () => media.pause(),
    seek(seconds) {
      const reached = new Promise<void>((resolve) => {
        for (const event of ['seeked', 'emptied', 'error']) {
          media.addEventListener(event, () => resolve(), { once: true });
        }
      });
      media.currentTime = seconds;
      return reached;
    },
    setSpeed(speed) {
      // Loading sets the speed back to the default one.
      media.defaultPlaybackRate = speed;
      media.playbackRate = speed;
    },
    // Pages can't choose the earpiece.
    setOutput() {},
    close() {
      EVENTS.forEach((event) => media.removeEventListener(event, tell));
      label(undefined);
      media.pause();
      media.removeAttribute('src');
      media.load();
    },
  };
}

export async function signal(sound: number, { volume, times, gap }: SignalOptions) {
  const media = new Audio(Asset.fromModule(sound).uri);
  media.volume = volume;
  let left = times;
  media.onended = () => {
    left -= 1;
    if (left > 0) setTimeout(() => void media.play().catch(() => {}), gap);
  };
  await media.play();
}
