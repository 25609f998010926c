import { useEffect, useState } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import Animated, {
  FadeIn,
  Easing,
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
import { across, down } from '@/foundation/look';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import { height, phoneWidth, useCustomInsets, fontSize } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { useTurning } from '@/ui-kit/pages/use-turning';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { AppText } from '@/ui-kit/text/AppText';
import { readAs } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** A few words on the way to the questions. The button is there before the last one. */
export default function IntroHelpTrackerComponent() {
  const { white } = useColors();
  const { top, bottom } = useCustomInsets();
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const isTurning = useTurning();
  const goOn = () => {
    if (!isTurning && navigation.isFocused()) replaceThis('help-filtration', undefined);
  };

  return (
    <View style={[styles.screen, { backgroundColor: white, paddingTop: top + height(18) }]}>
      <AppStatusBar barStyle="dark-content" />
      <PageHeading>{strings.lets_start}</PageHeading>
      <Animated.View entering={FadeIn.delay(400).duration(500)} style={styles.top}>
        <Row justifyContent="flex-end">
          <Touchable activeOpacity={0.7} onPress={goOn}>
            <AppText look="body" strong variant="BlueBase">
              {strings.skip}
            </AppText>
          </Touchable>
        </Row>
      </Animated.View>
      <Animated.View entering={FadeIn.delay(100).duration(500)} style={styles.middle}>
        <IntroHelpTrackerWelcomeMessage />
      </Animated.View>
      <Animated.View
        entering={FadeIn.duration(1000)}
        style={[styles.bottom, { paddingBottom: Math.max(height(35), bottom + down.edge) }]}
      >
        <ActionButton btnText={strings.continue} onPress={goOn} />
      </Animated.View>
    </View>
  );
}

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
function IntroHelpTrackerWelcomeMessage() {
  const isStill = useReducedMotion();
  const [scene, setScene] = useState(isStill ? lastScene : firstScene);
  useEffect(() => {
    if (isStill) return;
    const timers = steps.map((step) => setTimeout(() => setScene((shown) => after(shown, step)), step[0]));
    return () => timers.forEach(clearTimeout);
  }, [isStill]);

  const lines = strings.halvio_help_tracker;
  return (
    <Animated.View entering={FadeInUp.duration(500)} {...readAs(lines.join(' '))} style={styles.message}>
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

/** Where a line stands: how far below its place, in points of the design canvas. The first is out of sight. */
const places = [896, 580, 400, 160, 20] as const;

type Place = 0 | 1 | 2 | 3 | 4;
/** 0 isn't there yet, 1 is being said, 2 has been said. */
type Light = 0 | 1 | 2;

type Scene = {
  /** How many of the groups have come in. */
  groups: number;
  /** Of each group. */
  lights: Light[];
  /** Of each line. */
  places: Place[];
};

/** The group that each line belongs to. */
const groupOf = [0, 1, 1, 2, 2, 2, 3, 3];

const firstScene: Scene = { groups: 1, lights: [0, 0, 0, 0], places: [0, 2, 2, 3, 3, 3, 2, 2] };
const lastScene: Scene = { groups: 4, lights: [2, 2, 2, 2], places: [4, 4, 4, 4, 4, 4, 4, 4] };

type Step = [
  at: number,
  change: { comes?: number; light?: [group: number, Light]; move?: [line: number, Place] },
];

/** What changes, in milliseconds after the message has come. */
const steps: Step[] = [
  [550, { light: [0, 1], move: [0, 1] }],
  [1070, { light: [0, 2] }],
  [1450, { move: [0, 2] }],
  [2290, { comes: 2 }],
  [2340, { light: [1, 1] }],
  [3090, { move: [0, 3] }],
  [3140, { light: [1, 2] }],
  [3230, { move: [1, 3] }],
  [3300, { move: [2, 3] }],
  [4170, { comes: 3 }],
  [4220, { light: [2, 1] }],
  [4970, { move: [0, 4] }],
  [5020, { light: [2, 2] }],
  [5110, { move: [1, 4] }],
  [5180, { move: [2, 4] }],
  [5320, { move: [3, 4] }],
  [5390, { move: [4, 4] }],
  [5460, { move: [5, 4] }],
  [5530, { comes: 4, move: [6, 4] }],
  [5580, { light: [3, 1] }],
  [5600, { move: [7, 4] }],
  [6450, { light: [3, 2] }],
];

const replaced = <Value,>(list: Value[], [at, value]: [number, Value]) =>
  list.map((old, index) => (index === at ? value : old));

const after = (scene: Scene, [, { comes, light, move }]: Step): Scene => ({
  groups: comes ?? scene.groups,
  lights: light ? replaced(scene.lights, light) : scene.lights,
  places: move ? replaced(scene.places, move) : scene.places,
});

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  top: { paddingHorizontal: across.edge, zIndex: 1 },
  middle: { flex: 1, pointerEvents: 'none' },
  bottom: { ...phoneWidth, paddingHorizontal: across.edge },
  message: { alignSelf: 'stretch', marginHorizontal: across.edge },
  slot: { height: SLOT },
  line: { lineHeight: SLOT },
});
