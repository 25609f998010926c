import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { bufferedOf } from '../audio/buffered.web';
import { leaveTurn, takeTurn } from '../audio/turn';
import { STANDS_STILL, type VideoProps } from './types';

const filled = { position: 'absolute', width: '100%', height: '100%' } as const;

/** The browser's number for a film whose first picture is there. */
const HAVE_CURRENT_DATA = 2;

const progressOf = (video: HTMLVideoElement) => ({
  position: video.currentTime,
  duration: Number.isFinite(video.duration) ? video.duration : 0,
  buffered: bufferedOf(video),
});

/** The page's own element. Unlike the library's player it says when the browser refuses to start. */
export function Video({
  uri,
  isPlaying,
  isMuted = false,
  speed = 1,
  hasControls = false,
  ...rest
}: VideoProps) {
  const { fit = 'contain', style, ref, onLoad, onProgress, onEnd, onFail, onInterrupt } = rest;
  const element = useRef<HTMLVideoElement>(null);
  const interrupted = useEffectEvent(() => onInterrupt?.());
  const isWanted = useEffectEvent(() => isPlaying);

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (element.current) element.current.currentTime = seconds;
    },
  }));

  useEffect(() => {
    const video = element.current;
    if (!video) return undefined;
    function stop() {
      video?.pause();
      interrupted();
    }
    // The element's own buttons and the keyboard start it and switch the sound on too.
    function claimTurn() {
      if (!video || video.paused) return;
      if (video.muted) leaveTurn(stop);
      else if (!takeTurn(stop)) stop();
    }
    let timer: ReturnType<typeof setTimeout> | undefined;
    // A phone stops the film of a page for a call, and headphones have a button for it.
    function noteStop() {
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (video?.paused && !video.ended && isWanted()) interrupted();
      }, STANDS_STILL);
    }
    video.addEventListener('play', claimTurn);
    video.addEventListener('pause', noteStop);
    video.addEventListener('volumechange', claimTurn);
    return () => {
      clearTimeout(timer);
      video.removeEventListener('play', claimTurn);
      video.removeEventListener('pause', noteStop);
      video.removeEventListener('volumechange', claimTurn);
      leaveTurn(stop);
      video.pause();
    };
  }, []);

  useEffect(() => {
    const video = element.current;
    if (!video) return;
    // Loading sets the speed back to the default one.
    video.defaultPlaybackRate = speed;
    video.playbackRate = speed;
  }, [speed]);

  useEffect(() => {
    const video = element.current;
    if (!isPlaying) video?.pause();
    else {
      video?.play().catch((error: unknown) => {
        // Only a refusal counts. An early pause fails here too.
        if (error instanceof DOMException && error.name === 'NotAllowedError') interrupted();
      });
    }
  }, [isPlaying, uri]);

  const told = useRef<{ loaded?: string; failed?: string }>({});
  const tellLoaded = (video: HTMLVideoElement) => {
    if (told.current.loaded === uri) return;
    told.current.loaded = uri;
    onLoad?.(progressOf(video));
  };
  // While it loads, a browser reports the beginning of a film that was left further on.
  const tellProgress = (video: HTMLVideoElement) => {
    if (told.current.loaded === uri) onProgress?.(progressOf(video));
  };
  const tellFailed = () => {
    if (told.current.failed === uri) return;
    told.current.failed = uri;
    onFail?.();
  };
  // A film in the browser's store can be ready before the page listens, and then no event comes.
  const catchUp = useEffectEvent(() => {
    const video = element.current;
    if (video?.error) tellFailed();
    else if (video && video.readyState >= HAVE_CURRENT_DATA) tellLoaded(video);
  });
  useEffect(() => catchUp(), [uri]);

  return (
    <View style={style}>
      <video
        ref={element}
        src={uri}
        muted={isMuted}
        controls={hasControls}
        playsInline
        style={{ ...filled, objectFit: fit }}
        onLoadedData={({ currentTarget }) => tellLoaded(currentTarget)}
        onProgress={({ currentTarget }) => tellProgress(currentTarget)}
        onTimeUpdate={({ currentTarget }) => tellProgress(currentTarget)}
        onEnded={() => onEnd?.()}
        onError={tellFailed}
      />
    </View>
  );
}
