import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { height } from '@/foundation/sizing';
import { useLiveWindow } from '@/platform/window';

interface ProgressBarsProps {
  count: number;
  /** The story that is shown, and how much of it is over. */
  current: number;
  progress: SharedValue<number>;
}

const GAP = 4;

/** A segment for each story. They fill from the left in both languages, as the taps lead. */
export function ProgressBars({ count, current, progress }: ProgressBarsProps) {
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP },
  track: { height: height(2), backgroundColor: 'rgba(255, 255, 255, 0.3)', overflow: 'hidden' },
  fill: { flex: 1, backgroundColor: 'white' },
});
