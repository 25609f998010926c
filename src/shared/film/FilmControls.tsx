import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Slider } from '@/ui-kit/inputs/Slider';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { pauseMark, playMark, skipBackMark, skipForwardMark } from './icons';

interface FilmControlsProps {
  /** Seconds. */
  position: number;
  duration: number;
  bar: ReturnType<typeof useFilmBar>;
  paused: boolean;
  setPaused: (paused: boolean) => void;
  speed: number;
  setSpeed: (speed: number) => void;
  onSeek: (position: number) => void;
}

const SKIP = 10;

export function FilmControls(props: FilmControlsProps) {
  const { position, duration, paused, setPaused, onSeek } = props;
  /** Where a finger holds the bar. */
  const [held, setHeld] = useState<number>();
  const shown = Math.floor(held ?? position);
  return (
    <View style={styles.controls}>
      <View style={styles.buttons}>
        <Speed {...props} />
        <Round icon={skipBackMark} label={strings.backTenSeconds} onPress={() => onSeek(position - SKIP)} />
        <Round
          icon={paused ? playMark : pauseMark}
          size={paused ? 16 : 32}
          label={paused ? strings.playFilm : strings.pauseFilm}
          onPress={() => setPaused(!paused)}
        />
        <Round
          icon={skipForwardMark}
          label={strings.forwardTenSeconds}
          onPress={() => onSeek(position + SKIP)}
        />
        <View style={styles.speed} />
      </View>
      <View style={styles.line}>
        <Time seconds={shown} />
        <View style={styles.bar}>
          <Bar {...props.bar} held={held === undefined ? undefined : held / duration} />
          <Slider
            isBare
            isFromLeft
            label={strings.placeInFilm}
            textOf={getDurationLabel}
            value={shown}
            maximum={Math.max(1, Math.round(duration))}
            onChange={setHeld}
            onEnd={(to) => {
              setHeld(undefined);
              onSeek(to);
            }}
          />
        </View>
        <Time seconds={duration} />
      </View>
    </View>
  );
}

const Time = ({ seconds }: { seconds: number }) => (
  <AppText look="tiny" variant="white" textAlign="center" style={styles.time}>
    {getDurationLabel(seconds)}
  </AppText>
);

interface RoundProps {
  icon: string;
  size?: number;
  label: string;
  onPress: () => void;
}

const Round = ({ icon, size = 32, label, onPress }: RoundProps) => (
  <Touchable activeOpacity={0.7} aria-label={label} onPress={onPress} style={styles.round}>
    <AppIcon icon={icon} size={size} />
  </Touchable>
);

interface BarProps {
  fraction: SharedValue<number>;
  buffered: SharedValue<number>;
  /** Where a finger holds it. */
  held?: number;
}

function Bar({ fraction, buffered, held }: BarProps) {
  const [length, setLength] = useState(0);
  const ready = useAnimatedStyle(
    () => ({ transform: [{ translateX: (buffered.get() - 1) * length }] }),
    [length],
  );
  const filled = useAnimatedStyle(
    () => ({ transform: [{ translateX: ((held ?? fraction.get()) - 1) * length }] }),
    [held, length],
  );
  const thumb = useAnimatedStyle(
    () => ({ transform: [{ translateX: (held ?? fraction.get()) * length }] }),
    [held, length],
  );
  return (
    <View onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)} style={styles.place}>
      <View style={styles.track}>
        <Animated.View style={[styles.ready, ready]} />
        <Animated.View style={[styles.filled, filled]} />
      </View>
      <Animated.View style={[styles.thumb, thumb]} />
    </View>
  );
}

const SPEEDS = [2, 1.5, 1];

function Speed({ speed, setSpeed }: Pick<FilmControlsProps, 'speed' | 'setSpeed'>) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.speed}>
      <Touchable
        activeOpacity={0.7}
        aria-label={`${speed}x ${strings.filmSpeed}`}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.speedButton}
      >
        <AppText look="badge" variant="white" textAlign="center">{`${speed}x`}</AppText>
      </Touchable>
      {isOpen ? (
        <View style={styles.speeds}>
          {SPEEDS.map((each) => (
            <Touchable
              key={each}
              activeOpacity={0.7}
              aria-selected={each === speed}
              onPress={() => {
                setSpeed(each);
                setIsOpen(false);
              }}
              style={styles.choice}
            >
              <AppText
                look="tiny"
                strong={each === speed}
                variant="white"
                textAlign="center"
              >{`${each}x`}</AppText>
            </Touchable>
          ))}
        </View>
      ) : null}
    </View>
  );
}

const THUMB = width(16);
const glass = 'rgba(112, 112, 112, 0.43)';

/** Milliseconds that the bar needs to move to a new place. */
const JUMP = 80;

/**
 * How the bar moves from a place in the film, in seconds: first to that place, and then to the end at the
 * film's own speed. There is no `rest` while the film is paused.
 */
function barFrom(position: number, duration: number, speed: number, isPlaying: boolean) {
  if (!duration) return { part: 0 };
  const part = Math.min(position / duration, 1);
  const rest = ((duration - position) * 1000) / speed - JUMP;
  return isPlaying && rest > 0 ? { part, rest } : { part };
}

export function useFilmBar() {
  /** The part of the film that is over, as it moves. */
  const fraction = useSharedValue(0);
  /** The part that can be played without the network. */
  const buffered = useSharedValue(0);
  const aim = (...from: Parameters<typeof barFrom>) => {
    const { part, rest } = barFrom(...from);
    // The bar tells the time, so it also moves for patients who asked for stillness.
    const even = { easing: Easing.linear, reduceMotion: ReduceMotion.Never };
    const jump = withTiming(part, { ...even, duration: JUMP });
    fraction.set(
      rest === undefined
        ? jump
        : withSequence(ReduceMotion.Never, jump, withTiming(1, { ...even, duration: rest })),
    );
  };
  const fill = (position: number, duration: number) =>
    buffered.set(withTiming(duration ? Math.min(position / duration, 1) : 0, { duration: 300 }));
  return { fraction, buffered, aim, fill };
}

const styles = StyleSheet.create({
  controls: { paddingHorizontal: across.edge, paddingBottom: down.close },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: across.edge },
  round: {
    width: width(40),
    height: width(40),
    borderRadius: width(20),
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: across.near },
  time: { minWidth: width(36) },
  bar: { flex: 1, height: TOUCH, justifyContent: 'center' },
  place: { position: 'absolute', left: 0, right: 0, height: THUMB, justifyContent: 'center' },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  ready: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  filled: { flex: 1, backgroundColor: 'white' },
  thumb: {
    position: 'absolute',
    left: -THUMB / 2,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: 'white',
  },
  speed: { width: width(37), alignItems: 'center' },
  speedButton: {
    width: width(28),
    height: width(28),
    borderRadius: width(14),
    justifyContent: 'center',
    backgroundColor: glass,
  },
  speeds: {
    position: 'absolute',
    top: -height(98),
    width: width(37),
    height: height(90),
    borderRadius: corner.box,
    backgroundColor: glass,
  },
  choice: { flex: 1, justifyContent: 'center' },
});
