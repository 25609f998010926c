import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { leaveTurn, takeTurn } from '../audio/turn';
import { type VideoProps } from './types';

const filled = { position: 'absolute', width: '100%', height: '100%' } as const;

/** The page's own element: unlike the library's it says when the browser refuses to start. */
export function Video({
  uri,
  isPlaying,
  isMuted = false,
  speed = 1,
  hasControls = false,
  ...rest
}: VideoProps) {
  const { fit = 'contain', style, ref, onProgress, onEnd, onFail, onInterrupt } = rest;
  const element = useRef<HTMLVideoElement>(null);
  const interrupted = useEffectEvent(() => onInterrupt?.());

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
    // The element's own buttons and the keyboard start it too.
    function begin() {
      if (!takeTurn(stop)) stop();
    }
    video.addEventListener('play', begin);
    return () => {
      video.removeEventListener('play', begin);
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
        // A pause that came first is no refusal.
        if (error instanceof DOMException && error.name === 'NotAllowedError') interrupted();
      });
    }
  }, [isPlaying, uri]);

  function tell({ currentTarget: { currentTime, duration } }: React.SyntheticEvent<HTMLVideoElement>) {
    onProgress?.({ position: currentTime, duration: Number.isFinite(duration) ? duration : 0 });
  }

  return (
    <View style={style}>
      <video
        ref={element}
        src={uri}
        muted={isMuted}
        controls={hasControls}
        playsInline
        style={{ ...filled, objectFit: fit }}
        onLoadedMetadata={tell}
        onTimeUpdate={tell}
        onEnded={onEnd}
        onError={onFail}
      />
    </View>
  );
}
