import { StyleSheet, View } from 'react-native';
import Animated, { css, type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';
import { useIsInFront } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { firstHand, HEIGHT, secondHand, spark, WIDTH } from './hands';

const side = { width: width(WIDTH * 0.8), height: width(HEIGHT * 0.8) };

/** Two hands that part and meet again, with a spark between them whenever they touch. */
export function HandAnimationBanner({ isInSight }: { isInSight: boolean }) {
  const isFocused = useIsInFront();
  const isStill = useReducedMotion();
  const isMoving = isInSight && isFocused && !isStill;
  const parts = [
    { art: spark, motion: moves.spark },
    { art: firstHand, motion: moves.first },
    { art: secondHand, motion: moves.second },
  ];
  return (
    <View aria-hidden style={side}>
      {parts.map(({ art, motion }) => (
        <Animated.View key={art} style={[StyleSheet.absoluteFill, isMoving && motion]}>
          <SvgMarkup xml={art} {...side} />
        </Animated.View>
      ))}
    </View>
  );
}

const apart = width(20);

const parting = (distance: number) => {
  const together = { transform: [{ translateX: 0 }, { translateY: 0 }] };
  return css.keyframes({
    from: together,
    '50%': { transform: [{ translateX: distance }, { translateY: distance }] },
    to: together,
  });
};

const flashing = css.keyframes({
  from: { opacity: 1 },
  '3%': { opacity: 1 },
  '6%': { opacity: 0 },
  '94%': { opacity: 0 },
  '97%': { opacity: 1 },
  to: { opacity: 1 },
});

/** Once quickly, to be noticed, then calmly without end. */
const twice = (keyframes: ReturnType<typeof css.keyframes>) =>
  ({
    animationName: [keyframes, keyframes],
    animationDuration: ['2s', '4s'],
    animationDelay: ['0s', '2s'],
    animationIterationCount: [1, 'infinite'],
    animationTimingFunction: 'ease-in-out',
  }) satisfies CSSAnimationProperties;

const moves = css.create({
  first: twice(parting(-apart)),
  second: twice(parting(apart)),
  spark: twice(flashing),
});
