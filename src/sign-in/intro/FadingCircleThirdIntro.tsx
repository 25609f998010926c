/*
 * Builds the shield from layers in one frame and plays it in two stages. First the shield appears
 * with the patient. ShieldAvatar then reports through setIsFinishedAnimation that the patient has
 * arrived, and only this mounts the gleam and the badge, whose own animations start from there.
 * With reduced motion the report comes without a wait and the gleam is left out.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { useAfter } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { designHeight, height, isIpad, screenHeight, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { isIos, isPhoneApp } from '@/platform/device';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { aroundAbove, aroundBelow, badge, introShield, patient, shine } from './art/third';
import { Entering } from './Entering';
import { alongSpring, between, growIn } from './motion';
import { useIntroStyle } from './use-intro-style';

/** The shield's drawing has 340 by 369 points, which grow with the width of the window. */
const unit = width;

/** The third page: a patient behind a shield. */
export function FadingCircleThirdIntro() {
  const { circleBox } = useIntroStyle();
  // The drawing keeps its own measures and is scaled as a whole. They suit a circle 366 wide, so
  // in one of width(183) it is drawn at half size.
  return (
    <View aria-hidden style={circleBox}>
      <View style={styles.column}>
        <View style={{ transform: [{ scale: circleBox.width / width(366) }] }}>
          <SvgThirdIntro />
        </View>
      </View>
    </View>
  );
}

const circleFading = growIn(150);

/** The shield with a patient in it. The badge and the gleam come after the patient. */
function SvgThirdIntro() {
  // Turns true once and isn't set back, so the gleam and the badge stay once they have come.
  const [isFinishedAnimation, setIsFinishedAnimation] = useState(false);
  // The order gives the depth: the gleam passes over the shield but under the surroundings and the
  // patient. The badge stands outside the frame, so the frame doesn't clip it.
  return (
    <View style={styles.box}>
      <Entering motion={circleFading} style={styles.frame}>
        <ShieldBackGround />
        {isFinishedAnimation ? <ShieldShine /> : null}
        <ShieldLayer picture={aroundAbove} />
        <ShieldAvatar setIsFinishedAnimation={setIsFinishedAnimation} />
        <ShieldLayer picture={aroundBelow} />
      </Entering>
      {isFinishedAnimation ? <ShieldCheck /> : null}
    </View>
  );
}

const ShieldBackGround = () => <ShieldLayer picture={introShield} />;

/**
 * On iOS the patient moves until 450 + 1800 = 2250 ms, so the second stage begins in the last 50
 * ms of that.
 */
const ARRIVED_AFTER = isIos ? 2200 : 1500;

/**
 * The rise and the fade both follow this spring, which keeps them in step. Its damping ratio is 90
 * / (2 × √(12 × 355)), about 0.69. Below 1, such a spring runs a little past its end before it
 * settles.
 */
const revealSpring = { mass: 12, stiffness: 355, damping: 90 };
/**
 * A shift in points of the design, scaled to the screen's height. Positive values lead downwards.
 */
const down = (points: number) => ({ transform: [{ translateY: (points * screenHeight) / designHeight }] });

/** On iOS the patient rises into the shield. Elsewhere both come together. */
const second_intro_2Svg = isIos
  ? {
      animationName: [
        css.keyframes({ from: down(150), to: down(15) }),
        css.keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }),
      ],
      animationTimingFunction: [
        alongSpring(revealSpring, (position) => position),
        alongSpring(revealSpring, between([0, 0], [0.33, 0.5], [0.67, 0.75], [1, 1])),
      ],
      animationDuration: '1.8s' as const,
      animationDelay: '450ms' as const,
      animationFillMode: 'backwards' as const,
    }
  : undefined;

interface ShieldAvatarProps {
  setIsFinishedAnimation: (isFinished: boolean) => void;
}

function ShieldAvatar({ setIsFinishedAnimation }: ShieldAvatarProps) {
  const still = useReducedMotion();
  useAfter(still ? 0 : ARRIVED_AFTER, () => setIsFinishedAnimation(true));
  // The resting place on iOS equals the end of the rise, down(15). If one changes without the
  // other, the patient jumps when the animation ends.
  return (
    <Entering motion={second_intro_2Svg} style={[StyleSheet.absoluteFill, isIos && down(15)]}>
      <ShieldLayer picture={patient} />
    </Entering>
  );
}

const side = unit(isIpad ? 50 : 60);
/** The place beside the badge where the cover isn't visible. */
const AWAY = side * 1.17;

const checkAnimationOpacity = {
  animationName: css.keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }),
  animationDuration: '400ms',
  animationTimingFunction: 'ease-in-out',
} as const;

/**
 * The cover rests beside the badge, at 1.17 times its width, where the badge clips it. The
 * animation starts it shifted back by the same length, right over the tick, and lets it slide away
 * to the right. Filling backwards keeps the tick covered for the 355 ms before that, while the
 * badge fades in.
 */
const checkAnimation = {
  animationName: css.keyframes({
    from: { transform: [{ translateX: -AWAY }] },
    to: { transform: [{ translateX: 0 }] },
  }),
  animationDuration: '700ms',
  animationDelay: '355ms',
  animationTimingFunction: 'ease-in-out',
  animationFillMode: 'backwards',
} as const;

/** A badge whose tick is uncovered from left to right, as if it were written. */
function ShieldCheck() {
  // The cover has to look like the badge's own ground, or it would be seen as a patch.
  const cover = { backgroundColor: useColors().BlueBase };
  return (
    <Entering motion={checkAnimationOpacity} style={styles.badge}>
      <SvgMarkup xml={badge} width={side} height={side} />
      <Entering motion={checkAnimation} style={[styles.cover, cover]} />
    </Entering>
  );
}

/**
 * Moves the gleam between two positions along its slanted line. The 500 ms pass only before the
 * first run, and the next runs follow without a gap.
 */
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

/** The endless movement would use up the battery of older Android phones. */
const moves = isIos || !isPhoneApp;

/** A slanted gleam that passes over the shield in the direction of reading. */
function ShieldShine() {
  const rtl = useRtl();
  const still = useReducedMotion();
  // This comes after the hooks, which React needs in the same order at each render.
  if (still || !moves) return null;
  return (
    <View style={[styles.corner, { transform: [{ rotate: rtl ? '25deg' : '-25deg' }] }]}>
      <Animated.View style={[styles.band, rtl ? shineAnimation.leftwards : shineAnimation.rightwards]}>
        <SvgMarkup xml={shine} width={unit(100)} height={unit(1000)} />
      </Animated.View>
    </View>
  );
}

/**
 * One drawing stretched over the frame. Since the layers share that frame, their parts meet
 * without any offsets.
 */
function ShieldLayer({ picture }: { picture: string }) {
  return (
    <View style={StyleSheet.absoluteFill}>
      <SvgMarkup xml={picture} width="100%" height="100%" />
    </View>
  );
}

/**
 * The gleam's band reaches from 200 units above the corner to 800 below it, so its slanted ends
 * stay outside the drawing, which is 369 high.
 */
const styles = StyleSheet.create({
  column: { height: '100%', alignItems: 'center', justifyContent: 'center', paddingBottom: height(15) },
  box: { width: unit(340), height: unit(369) },
  frame: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  badge: {
    position: 'absolute',
    bottom: unit(isIpad ? 20 : 30),
    alignSelf: 'center',
    width: side,
    height: side,
    borderRadius: side / 2,
    overflow: 'hidden',
  },
  cover: { position: 'absolute', top: 0, left: AWAY, width: side, height: side },
  // With a size, it would not turn around the corner of the drawing.
  corner: { position: 'absolute', top: 0, left: 0, width: 0, height: 0 },
  band: { position: 'absolute', top: unit(-200), left: 0, width: unit(100), height: unit(1000) },
});
