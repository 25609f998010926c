import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { profileEvents } from '@/foundation/analytics/events/consultant-profile';
import { height } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { isInCall, watchInCall } from '@/platform/audio';
import { useLiveWindow } from '@/platform/window';
import { type StoryRecord } from '@/server/consultants';
import { useViewer } from '@/shared/viewer/StoryPages';
import { StoriesBody } from './StoriesBody';
import { EmptyStory, StoriesHeader, StoryProblem } from './StoriesHeader';

interface StoriesScreenComponentProps {
  stories: readonly StoryRecord[];
  /** The consultant's. */
  name: string;
  image: string;
  imageHash?: string;
  /** Makes the name lead to the profile. */
  consultantId?: string;
  /** The page is the one in sight. */
  isScreenActive?: boolean;
  /** Runs after the last story; without it the viewer closes. */
  callback?: () => void;
  /** The place of the story to begin with. */
  start?: number;
  /** The group's id; without it nothing is marked as seen. */
  screenId?: string;
  /** Tells the server that the whole group has been shown. */
  viewHomeStories?: (groupId: string) => void;
  isError?: boolean;
}

/** Plays a group of stories, one after the other. */
export function StoriesScreenComponent(props: StoriesScreenComponentProps) {
  useEffect(() => report(profileEvents.storyViewed), []);
  if (props.isError) return <StoryProblem />;
  return props.stories.length ? <Player {...props} /> : <EmptyStory />;
}

function Player(props: StoriesScreenComponentProps) {
  const { stories, callback, consultantId, isScreenActive = true, start = 0 } = props;
  const [current, setCurrent] = useState(Math.min(start, stories.length - 1));
  const [restarts, setRestarts] = useState(0);
  const [loading, setLoading] = useState(true);
  const [isHeld, setIsHeld] = useState(false);
  const [paused, setPaused] = useState(false);
  const [muted, setMuted] = useState(false);
  const { close } = useViewer();
  const isInFront = useInFront();
  const story = stories[current]!;
  const isLast = current === stories.length - 1;

  // A sharing that never ends, or a profile that wasn't opened in the end, must not hold the story for ever.
  const [wasInFront, setWasInFront] = useState(isInFront);
  if (isInFront !== wasInFront) {
    setWasInFront(isInFront);
    if (isInFront) setPaused(false);
  }

  useSeenMarks({ ...props, story, isLast, isShown: isScreenActive && isInFront });

  const isCalling = useSyncExternalStore(watchInCall, isInCall) && story.type !== 'image';
  const isPlaying = isScreenActive && isInFront && !paused && !isHeld && !isCalling;
  const show = (next: number) => {
    setLoading(true);
    setCurrent(next);
  };
  const goOn = () => {
    if (!isLast) show(current + 1);
    else if (callback) callback();
    else close();
  };
  const goBack = () => {
    if (current) show(current - 1);
    else setRestarts(restarts + 1);
  };
  const showing = `${current} ${restarts} ${isScreenActive}`;
  const progress = useStoryTime({
    showing,
    duration: story.duration * 1000,
    isRunning: isPlaying && !loading,
    onEnd: goOn,
  });

  const overlay = useSharedValue(1);
  const hold = (isHolding: boolean) => {
    setIsHeld(isHolding);
    overlay.set(withTiming(isHolding ? 0 : 1));
  };
  const fading = useAnimatedStyle(() => ({ opacity: overlay.get() }));

  return (
    <View style={styles.page}>
      <StoriesBody
        place={current}
        story={story}
        showing={showing}
        isPlaying={isPlaying}
        isCalling={isCalling}
        loading={loading}
        setLoading={setLoading}
        muted={muted}
        setMuted={setMuted}
        onHold={hold}
        onBack={goBack}
        onNext={goOn}
      />
      <Animated.View style={[styles.overlay, fading]}>
        <StoriesHeader
          story={story}
          name={props.name}
          image={props.image}
          imageHash={props.imageHash}
          consultantId={consultantId}
          muted={muted}
          setMuted={setMuted}
          setPaused={setPaused}
        >
          <ProgressBars count={stories.length} current={current} progress={progress} />
        </StoriesHeader>
      </Animated.View>
    </View>
  );
}

interface Seeing extends StoriesScreenComponentProps {
  story: StoryRecord;
  isLast: boolean;
  /** In sight of the patient. */
  isShown: boolean;
}

/** A story counts as seen as soon as it is shown, and a group with its last one. */
function useSeenMarks({ screenId, viewHomeStories, story, isLast, isShown }: Seeing) {
  const dispatch = useAppDispatch();
  const mark = useEffectEvent(() => {
    if (!screenId) return;
    dispatch({ type: 'set-stories-seen', id: screenId, storyId: story._id, isSeen: isLast });
    if (isLast) viewHomeStories?.(screenId);
  });
  useEffect(() => {
    if (isShown) mark();
  }, [isShown, story._id]);
}

interface ProgressBarsProps {
  count: number;
  /** The story that is shown, and how much of it is over. */
  current: number;
  progress: SharedValue<number>;
}

const GAP = 4;

/** A segment for each story. They fill from the left in both languages, as the taps lead. */
function ProgressBars({ count, current, progress }: ProgressBarsProps) {
  const width = (useLiveWindow().width - GAP * (count - 1)) / count;
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, at) => (
        <ProgressBar
          key={at}
          width={width}
          full={at < current}
          progress={at === current ? progress : undefined}
        />
      ))}
    </View>
  );
}

interface ProgressBarProps {
  width: number;
  full: boolean;
  /** Of the story that is shown. */
  progress?: SharedValue<number>;
}

function ProgressBar({ width, full, progress }: ProgressBarProps) {
  const fill = useAnimatedStyle(() => {
    const part = progress ? progress.get() : full ? 1 : 0;
    return { opacity: part > 0 ? 1 : 0, transform: [{ translateX: (part - 1) * width }] };
  }, [progress, full, width]);
  return (
    <View style={[styles.track, { width }]}>
      <Animated.View style={[styles.fill, fill]} />
    </View>
  );
}

function subscribe(changed: () => void) {
  const listener = AppState.addEventListener('change', changed);
  return () => listener.remove();
}

const isAppInFront = () => AppState.currentState === 'active';

/** Whether the patient can see this screen: no other one lies over it, and the app isn't in the background. */
function useInFront() {
  const isFocused = useIsFocused();
  return useSyncExternalStore(subscribe, isAppInFront, isAppInFront) && isFocused;
}

interface StoryTime {
  /** Changes whenever a story begins, also when the same one begins again. */
  showing: string;
  /** Milliseconds. */
  duration: number;
  isRunning: boolean;
  onEnd: () => void;
}

/** Ends a story when it has been in sight for its time, not counting pauses. Gives the part that is over. */
function useStoryTime({ showing, duration, isRunning, onEnd }: StoryTime) {
  const progress = useSharedValue(0);
  const left = useRef(duration);
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    left.current = duration;
    progress.set(0);
  }, [showing, duration, progress]);

  useEffect(() => {
    if (!isRunning) return undefined;
    const startedAt = Date.now();
    progress.set(
      // It tells the time, so it moves for everybody.
      withTiming(1, { duration: left.current, easing: Easing.linear, reduceMotion: ReduceMotion.Never }),
    );
    const timer = setTimeout(() => end(), left.current);
    return () => {
      clearTimeout(timer);
      cancelAnimation(progress);
      left.current = Math.max(0, left.current - (Date.now() - startedAt));
    };
  }, [showing, duration, isRunning, progress]);

  return progress;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  overlay: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  row: { flexDirection: 'row', gap: GAP },
  track: { height: height(2), backgroundColor: 'rgba(255, 255, 255, 0.3)', overflow: 'hidden' },
  fill: { flex: 1, backgroundColor: 'white' },
});
