import { type VideoPlayer, useVideoPlayer, VideoView } from 'expo-video';
import {
  type ComponentProps,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { prepareSound } from '../audio/library.native';
import { hasTurn, isInCall, leaveTurn, takeTurn, watchInCall } from '../audio/turn';
import { STANDS_STILL, type VideoProps } from './types';

const REPORT_EVERY = 0.25;

/** The library's types describe its browser version. */
type ViewedPlayer = ComponentProps<typeof VideoView>['player'];

const fullscreen = { enable: false };

type Place = { uri: string; position: number };

/**
 * On iPhones even a silent player takes the microphone from a call, so there is no player during one.
 * Afterwards the film goes on where it was.
 */
export function Video(props: VideoProps) {
  const isCalling = useSyncExternalStore(watchInCall, isInCall);
  const placeRef = useRef<Place>({ uri: '', position: 0 });
  return (
    <View style={props.style}>{!isCalling && <Player key={props.uri} {...props} placeRef={placeRef} />}</View>
  );
}

/** The library's player is controlled by setting its fields. */
const set = (player: VideoPlayer, fields: Partial<VideoPlayer>) => void Object.assign(player, fields);

function Player({ uri, isPlaying, placeRef, ...rest }: VideoProps & { placeRef: React.RefObject<Place> }) {
  const { isMuted = false, speed = 1, hasControls = false, fit = 'contain', ref } = rest;
  const player = useVideoPlayer(uri);

  const interrupted = useEffectEvent(() => rest.onInterrupt?.());
  const isWanted = useEffectEvent(() => isPlaying);
  const ended = useEffectEvent(() => rest.onEnd?.());
  const failed = useEffectEvent(() => rest.onFail?.());
  const progress = () => ({
    position: player.currentTime,
    duration: player.duration,
    buffered: player.bufferedPosition,
  });
  const loaded = useEffectEvent(() => rest.onLoad?.(progress()));
  const moved = useEffectEvent((position: number) => {
    placeRef.current = { uri, position };
    rest.onProgress?.({ ...progress(), position });
  });

  useEffect(() => {
    // Without `preservesPitch` voices on Android get higher the faster they speak.
    set(player, { timeUpdateEventInterval: REPORT_EVERY, audioMixingMode: 'auto', preservesPitch: true });
    if (placeRef.current.uri === uri) set(player, { currentTime: placeRef.current.position });
    function stop() {
      player.pause();
      interrupted();
    }
    // The player's own buttons can start it and switch the sound on too.
    function claimTurn() {
      if (!player.playing) return;
      if (player.muted) return leaveTurn(stop);
      const isHeard = hasTurn(stop);
      if (!takeTurn(stop)) return stop();
      // Calls leave an iPhone's sound in its earpiece, and on every phone so do tracks that were heard there.
      if (!isHeard) prepareSound().catch(() => {});
    }
    let hasEnded = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // An alarm stops a film too, and so do another app's call and headphones that are pulled out.
    function noteStop() {
      clearTimeout(timer);
      if (player.playing) hasEnded = false;
      else if (isWanted()) timer = setTimeout(tellStop, STANDS_STILL);
    }
    function tellStop() {
      // Else it waits for the network.
      const isReady = player.status === 'readyToPlay';
      if (isReady && !hasEnded && isWanted()) interrupted();
    }
    let isLoaded = false;
    function noteStatus(status: string) {
      if (status === 'error') failed();
      // This status also comes after every wait for the network.
      if (status !== 'readyToPlay' || isLoaded) return;
      isLoaded = true;
      loaded();
    }
    const listeners = [
      player.addListener('playingChange', () => {
        claimTurn();
        noteStop();
      }),
      player.addListener('mutedChange', claimTurn),
      // Android reports places from the start, before the film is where it was left.
      player.addListener('timeUpdate', ({ currentTime }) => isLoaded && moved(currentTime)),
      player.addListener('playToEnd', () => {
        hasEnded = true;
        ended();
      }),
      player.addListener('statusChange', ({ status }) => noteStatus(status)),
    ];
    // The film may have loaded while the page was still being drawn.
    noteStatus(player.status);
    return () => {
      clearTimeout(timer);
      leaveTurn(stop);
      listeners.forEach((listener) => listener.remove());
    };
  }, [player, placeRef, uri]);

  useEffect(() => set(player, { muted: isMuted }), [player, isMuted]);

  useEffect(() => {
    if (!isPlaying) player.pause();
    // A phone's film stays at its end until it is set back.
    else if (player.duration > 0 && player.currentTime >= player.duration) player.replay();
    else player.play();
  }, [player, isPlaying]);

  useEffect(() => {
    // On an iPhone a new speed starts a film that stands still.
    if (isPlaying) set(player, { playbackRate: speed });
  }, [player, isPlaying, speed]);

  useImperativeHandle(ref, () => ({ seek: (seconds) => set(player, { currentTime: seconds }) }), [player]);

  return (
    <VideoView
      player={player as ViewedPlayer}
      nativeControls={hasControls}
      contentFit={fit}
      // The system's full screen would stay, empty, when the film ends and its page closes.
      fullscreenOptions={fullscreen}
      style={StyleSheet.absoluteFill}
    />
  );
}
