import { StyleSheet, View } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { width } from '@/foundation/sizing';
import { blue, picture } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';

const POINTS = 9;

/** Each point is a bow from one notch to the next. */
function sealOutline() {
  const at = (angle: number, radius: number) =>
    [50 + radius * Math.sin(angle), 50 - radius * Math.cos(angle)].map((value) => value.toFixed(2)).join(' ');
  const step = (2 * Math.PI) / POINTS;
  const bows = Array.from({ length: POINTS }, (_, point) => {
    const angle = point * step;
    return `Q${at(angle, 55)} ${at(angle + step / 2, 39)}`;
  });
  return `M${at(-step / 2, 39)}${bows.join('')}z`;
}

const seal = picture(
  100,
  100,
  `<path fill="${blue}" stroke="${blue}" stroke-width="5" d="${sealOutline()}"/>`,
);
const tick = picture(100, 100, '<path stroke="#FFFFFF" stroke-width="6" d="M35 51.5l10.5 10.5L66 40"/>');

/** A seal that turns about a tick. */
export function AnimatedSuccessStar() {
  const still = useReducedMotion();
  const side = width(100);
  return (
    <View aria-hidden style={[styles.star, { width: side, height: side }]}>
      <Animated.View style={still ? null : turning.seal}>
        <SvgMarkup xml={seal} width={side} height={side} />
      </Animated.View>
      <View style={StyleSheet.absoluteFill}>
        <SvgMarkup xml={tick} width={side} height={side} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ star: { alignSelf: 'center' } });

const turning = css.create({
  seal: {
    animationName: css.keyframes({
      from: { transform: [{ rotate: '0deg' }] },
      to: { transform: [{ rotate: '360deg' }] },
    }),
    animationDuration: '3.6s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});
