import { useEffect, useState } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  FadeInDown,
  FadeInUp,
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { across } from '@/foundation/look';
import { fontSize, height, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { after, firstScene, groupOf, lastScene, places, steps } from './tracker-steps';

const COME = 700;
/** How each line comes in; the first and the last two only move. */
const comings = [
  undefined,
  FadeInDown.duration(COME),
  FadeIn.delay(50).duration(COME),
  FadeInDown.duration(COME),
  FadeIn.delay(50).duration(COME),
  FadeInUp.duration(COME),
];

/** Says a few lines one after the other; each pushes those before it up, until all of them stand there. */
export function IntroHelpTrackerWelcomeMessage() {
  const isStill = useReducedMotion();
  const [scene, setScene] = useState(isStill ? lastScene : firstScene);
  useEffect(() => {
    if (isStill) return;
    const timers = steps.map((step) => setTimeout(() => setScene((shown) => after(shown, step)), step[0]));
    return () => timers.forEach(clearTimeout);
  }, [isStill]);

  const lines = strings.halvio_help_tracker;
  return (
    <Animated.View
      entering={FadeInUp.duration(500)}
      role="img"
      aria-label={lines.join(' ')}
      style={styles.message}
    >
      {lines.map((text, at) => {
        const group = groupOf[at]!;
        return (
          <View key={text} aria-hidden style={styles.slot}>
            {group < scene.groups ? (
              <Animated.View entering={comings[at]}>
                <Line text={text} place={places[scene.places[at]!]!} light={scene.lights[group]!} />
              </Animated.View>
            ) : null}
          </View>
        );
      })}
    </Animated.View>
  );
}

const spring = { damping: 50, mass: 6, stiffness: 240 };

function Line({ text, place, light }: { text: string; place: number; light: number }) {
  const lift = useCustomInsets().ongoingCallHeaderHeight;
  const target = height(place) - lift;
  const offset = useSharedValue(target);
  const glow = useSharedValue(light);
  useEffect(() => {
    offset.set(withSpring(target, spring));
  }, [offset, target]);
  useEffect(() => {
    glow.set(withTiming(light, { duration: 1100, easing: Easing.inOut(Easing.quad) }));
  }, [glow, light]);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  const coloured = useAnimatedStyle(() => ({
    color: interpolateColor(glow.get(), [0, 1, 2], ['#486DF6', '#486DF6', '#0A1326']),
    opacity: interpolate(glow.get(), [0, 0.4, 1], [0.15, 0.8, 1], 'clamp'),
  }));
  return (
    <Animated.View style={moved}>
      <AppText
        animated
        size={40}
        weight="700"
        textAlign="center"
        numberOfLines={1}
        style={[styles.line, coloured as TextStyle]}
      >
        {text}
      </AppText>
    </Animated.View>
  );
}

// Letters grow with the width of the window, and so does the room that they stand in.
const SLOT = fontSize(52);

const styles = StyleSheet.create({
  message: { alignSelf: 'stretch', marginHorizontal: across.edge },
  slot: { height: SLOT },
  line: { lineHeight: SLOT },
});
