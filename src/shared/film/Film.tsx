import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { isInCall } from '@/platform/audio';
import { isPhoneApp } from '@/platform/device';
import { Video, type VideoHandle, type VideoProgress } from '@/platform/video';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Touchable } from '@/ui-kit/view/Touchable';
import { FilmControls, useFilmBar } from './FilmControls';

interface FilmProps {
  /** Can change to another film. */
  uri: string;
  paused: boolean;
  setPaused: (paused: boolean) => void;
  /** Gives the place where a film of this length begins, in seconds. */
  startOf?: (duration: number) => number;
  /** Shown until the film's first picture is there. */
  poster?: ReactNode;
  /** The address of the next film is being looked for. */
  isWaiting?: boolean;
  /** The address wasn't found. */
  hasFailed?: boolean;
  onProgress?: (progress: VideoProgress) => void;
  onEnd: () => void;
  onFail?: () => void;
  /** Looks for the film again. If missing, the same address is tried again. */
  onRetry?: () => void;
  /** Drawn above the controls. */
  children?: ReactNode;
}

type State = 'loading' | 'ready' | 'failed';

const beginning = { position: 0, duration: 0 };

/** A film with its controls, which run from the left in both languages. */
export function Film(props: FilmProps) {
  const { uri, paused, setPaused, startOf, poster, isWaiting = false, hasFailed = false, children } = props;
  const film = useRef<VideoHandle>(null);
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<State>('loading');
  const [place, setPlace] = useState(beginning);
  const [isStalled, setIsStalled] = useState(false);
  const [speed, setSpeed] = useState(1);
  const bar = useFilmBar();
  // The next film plays in the same element, since some browsers start no other by itself.
  const [shown, setShown] = useState(uri);
  if (uri !== shown) {
    setShown(uri);
    setState('loading');
    setPlace(beginning);
  }

  const leave = useEffectEvent((state: string) => {
    if (state === 'background') setPaused(true);
  });
  useEffect(() => {
    // A phone stops the film behind another app or its lock, and never starts it again.
    const listener = isPhoneApp ? AppState.addEventListener('change', (state) => leave(state)) : undefined;
    return () => listener?.remove();
  }, []);

  // Whoever stops the film, its bar must not run on.
  const aim = useEffectEvent(() => bar.aim(place.position, place.duration, speed, !paused));
  useEffect(() => aim(), [paused, speed]);

  const follow = (progress: VideoProgress) => {
    const { position, duration, buffered } = progress;
    const hasMore = buffered > position;
    // Android forgets the length of a film that breaks off, and the film would begin anew when it is tried again.
    setPlace({ position, duration: duration || place.duration });
    setIsStalled(!hasMore && position < duration - 1);
    // While the film waits for the network, its bar stands still too.
    bar.aim(position, duration, speed, !paused && hasMore);
    bar.fill(buffered, duration);
    props.onProgress?.(progress);
  };
  const seek = (to: number, { duration } = place) => {
    const position = Math.min(Math.max(to, 0), duration);
    setPlace({ position, duration });
    bar.aim(position, duration, speed, false);
    film.current?.seek(position);
  };
  const begin = (progress: VideoProgress) => {
    setState('ready');
    // After a call or a failure the same film is loaded again, and goes on where it was.
    const start = place.duration ? place.position : (startOf?.(progress.duration) ?? 0);
    if (start) seek(start, progress);
    else follow(progress);
  };
  const retry = () => {
    setState('loading');
    if (props.onRetry) props.onRetry();
    else setAttempt(attempt + 1);
  };

  const isBroken = hasFailed || (state === 'failed' && !isWaiting);
  const isReady = state === 'ready' && !isWaiting && !isBroken;
  return (
    <View style={styles.stage}>
      {/* The address would let anybody play a film that was paid for. */}
      <View {...hiddenFromRecordings} style={StyleSheet.absoluteFill}>
        <Video
          key={attempt}
          ref={film}
          uri={uri}
          isPlaying={!paused && !isWaiting && !hasFailed}
          speed={speed}
          style={StyleSheet.absoluteFill}
          onLoad={begin}
          onProgress={follow}
          onEnd={props.onEnd}
          onInterrupt={() => setPaused(true)}
          onFail={() => {
            setState('failed');
            props.onFail?.();
          }}
        />
      </View>
      {isReady ? null : (
        <View style={styles.cover}>
          {poster}
          {isBroken ? <Problem onRetry={retry} /> : <AppSpinner variant="white" />}
        </View>
      )}
      {isReady && isStalled && !paused ? (
        <View style={styles.stalled}>
          <AppSpinner variant="white" />
        </View>
      ) : null}
      {isReady ? (
        <LinearGradient colors={['rgba(10, 19, 38, 0)', 'rgba(10, 19, 38, 0.8)']} style={styles.controls}>
          {children}
          <FilmControls
            {...place}
            bar={bar}
            paused={paused}
            setPaused={(isPaused) => {
              // During a call nothing is started, or the film would begin by itself after the call.
              if (isPaused || !isInCall()) setPaused(isPaused);
            }}
            speed={speed}
            setSpeed={setSpeed}
            onSeek={seek}
          />
        </LinearGradient>
      ) : null}
    </View>
  );
}

const Problem = ({ onRetry }: { onRetry: () => void }) => (
  <LiveView role="alert" style={styles.problem}>
    <AppText look="text" variant="white" textAlign="center">
      {strings.filmNotLoaded}
    </AppText>
    <Touchable activeOpacity={0.7} hitSlop={12} onPress={onRetry}>
      <AppText look="text" strong variant="white" style={styles.retry}>
        {strings.tryAgain}
      </AppText>
    </Touchable>
  </LiveView>
);

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: 'black' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'black',
  },
  stalled: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  controls: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: down.far },
  problem: {
    alignItems: 'center',
    gap: down.near,
    padding: down.apart,
    borderRadius: corner.box,
    backgroundColor: 'rgba(10, 19, 38, 0.8)',
  },
  retry: { textDecorationLine: 'underline' },
});
