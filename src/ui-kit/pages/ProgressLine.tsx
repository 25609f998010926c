import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName, useColors } from '@/foundation/theme';
import { readAs } from '@/ui-kit/view/read-aloud';
import { VariantView } from '@/ui-kit/view/VariantView';

interface ProgressLineProps {
  /** From 0 to 1. */
  progress: number;
  /** Gives the line its colour. */
  isActive?: boolean;
  /** The name of what progresses, for screen readers. "Steps" if missing. */
  label?: string;
  /** The colour of the empty part. */
  variant?: ColorName;
  style?: ViewStyle;
}

/** A thin line that fills in the direction of reading. */
export function ProgressLine({ progress, isActive = true, label, variant, style }: ProgressLineProps) {
  const rtl = useRtl();
  const colors = useColors();
  const filled = useDerivedValue(() => withTiming(progress), [progress]);
  const width = useAnimatedStyle(() => ({ width: `${filled.get() * 100}%` }));
  return (
    <VariantView
      {...readAs(label ?? strings.stepsDone)}
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progress * 100)}
      variant={variant ?? 'Gray03'}
      style={[styles.line, { alignItems: rtl ? 'flex-end' : 'flex-start' }, style]}
    >
      <Animated.View
        style={[styles.filled, { backgroundColor: isActive ? colors.BlueBase : colors.Gray01 }, width]}
      />
    </VariantView>
  );
}

const styles = StyleSheet.create({ line: { height: height(3) }, filled: { height: '100%' } });
