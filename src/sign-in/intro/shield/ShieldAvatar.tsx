/*
 * Draws the patient in a shield layer, with an entrance of its own on iOS, and tells the parent
 * through setIsFinishedAnimation when the arrival counts as over. That message comes from a timer,
 * not from the animation, so the two have to be kept in step by hand.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { css, useReducedMotion } from 'react-native-reanimated';
import { designHeight, screenHeight } from '@/foundation/sizing';
import { isIos } from '@/platform/device';
import { patient } from '@/sign-in/intro/art/third';
import { Entering } from '@/sign-in/intro/Entering';
import { between, follow } from '@/sign-in/intro/motion';
import { ShieldLayer } from './ShieldLayer';

/**
 * The iOS motion waits 450 ms and runs for 1800, so it ends at 2250, just after this.
 */
const ARRIVED_AFTER = isIos ? 2200 : 1500;

const revealSpring = { mass: 12, stiffness: 355, damping: 90 };
/**
 * Scales with the screen: on one a tenth higher than the design, 150 becomes 165. The motion ends
 * at down(15), the same as the resting style, so there is no jump when the style takes over.
 */
const down = (points: number) => ({ transform: [{ translateY: (points * screenHeight) / designHeight }] });

/** On iOS the person rises into the shield; elsewhere both come together. */
const second_intro_2Svg = isIos
  ? {
      animationName: [
        css.keyframes({ from: down(150), to: down(15) }),
        css.keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }),
      ],
      animationTimingFunction: [
        follow(revealSpring, (position) => position),
        follow(revealSpring, between([0, 0], [0.33, 0.5], [0.67, 0.75], [1, 1])),
      ],
      animationDuration: '1.8s' as const,
      animationDelay: '450ms' as const,
      animationFillMode: 'backwards' as const,
    }
  : undefined;

interface ShieldAvatarProps {
  setIsFinishedAnimation: (isFinished: boolean) => void;
}

export function ShieldAvatar({ setIsFinishedAnimation }: ShieldAvatarProps) {
  const still = useReducedMotion();
  // A new setIsFinishedAnimation restarts the wait, so the parent should pass a stable function.
  // With reduced motion the message comes without a delay, but still after rendering.
  useEffect(() => {
    const timer = setTimeout(() => setIsFinishedAnimation(true), still ? 0 : ARRIVED_AFTER);
    return () => clearTimeout(timer);
  }, [still, setIsFinishedAnimation]);
  return (
    <Entering motion={second_intro_2Svg} style={[StyleSheet.absoluteFill, isIos && down(15)]}>
      <ShieldLayer picture={patient} />
    </Entering>
  );
}
