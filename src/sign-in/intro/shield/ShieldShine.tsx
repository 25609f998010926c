import { StyleSheet, View } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { isIos, isPhoneApp } from '@/platform/device';
import { shine } from '@/sign-in/intro/art/third';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { unit } from './unit';

const sweep = (from: number, to: number) => ({
  animationName: css.keyframes({
    from: { transform: [{ translateX: unit(from) }] },
    to: { transform: [{ translateX: unit(to) }] },
  }),
  animationDuration: '2500ms' as const,
  animationDelay: '500ms' as const,
  animationTimingFunction: 'ease-in-out' as const,
  animationIterationCount: 'infinite' as const,
  animationFillMode: 'backwards' as const,
});

const shineAnimation = css.create({ rightwards: sweep(-150, 250), leftwards: sweep(400, -50) });

/** Older Android phones would pay for the endless motion with their battery. */
const moves = isIos || !isPhoneApp;

/** A slanted gleam that passes over the shield in the direction of reading. */
export function ShieldShine() {
  const rtl = useRtl();
  const still = useReducedMotion();
  if (still || !moves) return null;
  return (
    <View style={[styles.corner, { transform: [{ rotate: rtl ? '25deg' : '-25deg' }] }]}>
      <Animated.View style={[styles.band, rtl ? shineAnimation.leftwards : shineAnimation.rightwards]}>
        <SvgMarkup xml={shine} width={unit(100)} height={unit(1000)} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Without a size it turns about the drawing's corner.
  corner: { position: 'absolute', top: 0, left: 0, width: 0, height: 0 },
  band: { position: 'absolute', top: unit(-200), left: 0, width: unit(100), height: unit(1000) },
});
