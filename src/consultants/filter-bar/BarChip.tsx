import { type ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  FadeIn,
  FadeInLeft,
  FadeInRight,
  FadeOut,
  FadeOutLeft,
  FadeOutRight,
  LinearTransition,
} from 'react-native-reanimated';
import { IsIos } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { corner } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedRow } from '@/ui-kit/view/AnimatedRow';
import { Touchable } from '@/ui-kit/view/Touchable';

/** What all chips above a list share. */
export const chipLook: ViewStyle = {
  height: width(32),
  borderWidth: 1,
  borderColor: '#F2F3F4',
  borderRadius: corner.round,
  justifyContent: 'center',
};

/** Chips are lower than a finger wants them. */
export const chipSlop = { top: 6, bottom: 6 };

interface BarChipProps {
  icon: string;
  label: string;
  /** Leaves only the icon, which gives the chips beside it more room. */
  hideLabel?: boolean;
  onLabelLayout?: (width: number) => void;
  onPress?: () => void;
  /** Comes and goes softly, with what the patient has. */
  fades?: boolean;
  /** What it opens has changed the list. */
  isLit?: boolean;
  children?: ReactNode;
}

/** A chip that opens a sheet or a screen. */
export function BarChip({ icon, label, isLit, fades, children, ...chip }: BarChipProps) {
  const { hideLabel, onLabelLayout, onPress } = chip;
  const colors = useColors();
  const look = isLit
    ? { backgroundColor: colors.Blue03, borderColor: colors.Blue01 }
    : { backgroundColor: colors.WhiteBase };
  const ink = isLit ? ({ variant: 'BlueBase', variantType: 'stroke' } as const) : undefined;
  const rtl = useRtl();
  const [Entering, Exiting] = rtl ? [FadeInRight, FadeOutRight] : [FadeInLeft, FadeOutLeft];
  return (
    <Animated.View
      entering={fades ? FadeIn : undefined}
      exiting={fades ? FadeOut : undefined}
      layout={IsIos ? LinearTransition : undefined}
    >
      <Touchable
        onPress={onPress}
        activeOpacity={0.7}
        aria-label={label}
        aria-selected={isLit}
        hitSlop={chipSlop}
        style={[styles.chip, { flexDirection: rtl ? 'row-reverse' : 'row' }, look]}
      >
        <AppIcon icon={icon} size={16} {...ink} />
        {hideLabel ? null : (
          <AnimatedRow
            entering={IsIos ? Entering : undefined}
            exiting={IsIos ? Exiting : undefined}
            onLayout={({ nativeEvent }) => onLabelLayout?.(nativeEvent.layout.width)}
            style={styles.label}
          >
            <AppText look="note" strong variant={ink?.variant}>
              {label}
            </AppText>
            <AppIcon icon={chevronDownIcon} size={12} {...ink} />
          </AnimatedRow>
        )}
      </Touchable>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  chip: { ...chipLook, paddingHorizontal: width(8), gap: width(4), alignItems: 'center' },
  label: { alignItems: 'center', gap: width(4) },
});
