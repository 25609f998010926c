import { useEffect, useRef, useState, useSyncExternalStore, memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { corner, TOUCH } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text';
import { type ColorName, useColors } from '@/foundation/theme';
import { isInCall, watchInCall } from '@/platform/audio';
import { isPhoneApp } from '@/platform/device';
import { useKeepAwake } from '@/platform/keep-awake';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Slider } from '@/ui-kit/inputs/Slider';
import { clipped } from '@/ui-kit/view/clipped';
import { PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { pauseIcon, playIcon } from '../icons';
import { barHeight } from './bars';
import { type useVoiceNote } from './VoicePlayerProvider';

interface VoiceTrackProps {
  levels: number[];
  /** Seconds. */
  duration: number;
  note: ReturnType<typeof useVoiceNote>;
  /** The colours of the bars and of what lies under them. */
  ink: ColorName;
  ground: ColorName;
  /** Where a finger holds the note, for the label beside it; nothing once it has let go. */
  onHold: (seconds: number | undefined) => void;
}

const DOT = 16;

/** Milliseconds between two reports of the player, which the track goes through evenly. */
const REPORT = 250;

/** The bars of a voice note. What is still to come is dimmed, and a finger or a key finds another place. */
export function VoiceTrack({ levels, duration, note, ink, ground, onHold }: VoiceTrackProps) {
  const colors = useColors();
  const [length, setLength] = useState(0);
  const [held, setHeld] = useState<number>();
  const wasPlaying = useRef(false);
  const progress = useSharedValue(0);
  // The shortest notes have no length.
  const part = duration > 0 ? Math.min((held ?? note.position) / duration, 1) : 0;
  const isHeld = held !== undefined;
  useEffect(() => {
    progress.set(isHeld ? part : withTiming(part, { duration: REPORT, easing: Easing.linear }));
  }, [part, isHeld, progress]);
  const rest = useAnimatedStyle(
    () => ({ transform: [{ translateX: progress.get() * length }] }),
    [length, progress],
  );
  const dot = useAnimatedStyle(
    () => ({ transform: [{ translateX: progress.get() * (length - DOT) }] }),
    [length, progress],
  );

  const hold = (seconds: number | undefined) => {
    setHeld(seconds);
    onHold(seconds);
  };
  return (
    <View style={styles.track} onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}>
      <View style={styles.bars}>
        <MeterItems items={levels} variant={ink} />
        <Animated.View style={[styles.rest, { backgroundColor: colors[ground] }, rest]} />
      </View>
      <Animated.View style={[styles.dot, { backgroundColor: colors[ink] }, dot]} />
      <Slider
        isBare
        isFromLeft
        label={strings.placeInVoiceNote}
        textOf={getDurationLabel}
        value={held ?? note.position}
        maximum={duration}
        step={duration > 20 ? 1 : 0.5}
        isDisabled={!duration}
        onStart={() => {
          wasPlaying.current = note.isPlaying;
          if (note.isPlaying) note.pause();
        }}
        onChange={hold}
        onEnd={(seconds) => {
          hold(undefined);
          note.seek(seconds);
          if (wasPlaying.current) note.play();
        }}
        style={styles.slider}
      />
    </View>
  );
}

/** A phone that goes to sleep by itself would end a long note. */
function KeepAwake() {
  useKeepAwake();
  return null;
}

interface PlayButtonProps {
  note: ReturnType<typeof useVoiceNote>;
  size: number;
  variant?: ColorName;
}

export function PlayButton({ note, size, variant = 'BlueBase' }: PlayButtonProps) {
  const { isPlaying, isLoading, togglePlayer } = note;
  // Nothing may sound beside a call.
  const isCalling = useSyncExternalStore(watchInCall, isInCall);
  return (
    <Touchable
      aria-label={isPlaying ? strings.pauseVoiceNote : strings.playVoiceNote}
      aria-busy={isLoading}
      disabled={isCalling}
      activeOpacity={0.7}
      hitSlop={8}
      onPress={togglePlayer}
      style={[styles.button, { width: height(size), height: height(size) }, isCalling && styles.disabled]}
    >
      {isLoading ? (
        <AppSpinner variant={variant} size={size} />
      ) : (
        <AppIcon icon={isPlaying ? pauseIcon : playIcon} size={size} variant={variant} variantType="fill" />
      )}
      {isPhoneApp && isPlaying ? <KeepAwake /> : null}
    </Touchable>
  );
}

interface MeterLook {
  variant?: ColorName;
  /** Of each bar. */
  style?: StyleProp<ViewStyle>;
}

/** A bar as high as the sound was loud. */
export function MeterItem({ item, variant = 'BlueBase', style }: MeterLook & { item: number }) {
  const colors = useColors();
  const size = { height: height(24 * barHeight(item)), backgroundColor: colors[variant] };
  return <PlainView style={[styles.bar, size, style]} />;
}

export const MeterItems = memo(function MeterItems({ items, ...look }: MeterLook & { items: number[] }) {
  return items.map((item, index) => <MeterItem key={index} item={item} {...look} />);
});

const styles = StyleSheet.create({
  track: { flex: 1, height: height(32), justifyContent: 'center' },
  bars: {
    // Sound runs from the left in both languages.
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: '100%',
    ...clipped,
  },
  rest: { ...StyleSheet.absoluteFill, opacity: 0.6 },
  dot: { position: 'absolute', left: 0, width: DOT, height: DOT, borderRadius: corner.round },
  slider: { position: 'absolute', left: 0, right: 0, height: TOUCH },
  // Above the handle of the track beside it, which reaches out at its ends.
  button: { zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  bar: { width: width(2.28), borderRadius: 10 },
});
