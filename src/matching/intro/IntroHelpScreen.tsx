import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
  useSharedValue,
  withDelay,
  withSpring,
} from 'react-native-reanimated';
import { across, down, corner, lift } from '@/foundation/look';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import {
  height,
  phoneWidth,
  screenHeight,
  useCustomInsets,
  useIsBigScreen,
  isIpad,
  maxScreenHeight,
  width,
} from '@/foundation/sizing';
import { designHeight } from '@/foundation/sizing/start-window';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { help_intro_1, help_intro_2 } from './pictures';
const textSpring = { damping: 85, mass: 10, stiffness: 300 };
const buttonSpring = { damping: 85, mass: 10, stiffness: 350 };

/** Greets a patient who asks for help with the choice of a consultant. */
export default function IntroHelpComponent() {
  const colors = useColors();
  const { top, bottom } = useCustomInsets();
  const name = useAppSelector(({ auth }) => auth.user?.user.name);
  const title = name
    ? (strings.formatString(strings.welcome_user, { user: name }) as string)
    : strings.welcome_nobody;
  usePageTitle(title);
  useEffect(() => {
    // Is there when the button is pressed.
    import('./IntroHelpTrackerScreen').catch(() => {});
  }, []);

  const distance = (150 * useIsBigScreen().screenHeight) / designHeight;
  const first = useSpringAt(1350, textSpring);
  const second = useSpringAt(1450, textSpring);
  const titleStyle = useRise(first, distance);
  const detailsStyle = useRise(second, distance, first, 0.72);

  return (
    <View
      style={[
        styles.screen,
        { backgroundColor: colors['Support-3/Base'], paddingTop: top, paddingBottom: bottom },
      ]}
    >
      <AppStatusBar barStyle="light-content" />
      <Animated.View entering={FadeIn.delay(100).duration(500)} style={styles.screen}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
          <IntroHelpFadingCircle />
          <Animated.View style={[styles.title, titleStyle]}>
            <AppText
              accessibilityRole="header"
              aria-level={1}
              look="title"
              weight="700"
              variant="WhiteBase"
              textAlign="center"
            >
              {title}
            </AppText>
          </Animated.View>
          <Animated.View style={[styles.details, detailsStyle]}>
            <AppText look="text" variant="WhiteBase" textAlign="center">
              {strings.introHelpDetails}
            </AppText>
          </Animated.View>
        </ScrollView>
        <IntroHelpSliderFooter />
      </Animated.View>
    </View>
  );
}

function IntroHelpSliderFooter() {
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const rise = useRise(useSpringAt(1550, buttonSpring), (230 * screenHeight) / designHeight);
  return (
    <Animated.View style={[styles.footer, rise]}>
      <ActionButton
        kind="secondary"
        btnText={strings.lets_start}
        onPress={() => {
          if (navigation.isFocused()) replaceThis('help-intro-tracker', undefined);
        }}
      />
    </Animated.View>
  );
}

const cardSpring = { damping: 85, mass: 10, stiffness: 350 };
const badgeSpring = { damping: 105, mass: 8, stiffness: 400 };
const RISE = (180 * maxScreenHeight) / designHeight;

/** A consultant, and two questions on the way there. It builds up piece by piece. */
function IntroHelpFadingCircle() {
  const { Blue03, WhiteSurface } = useColors();
  const { screenWidth, screenHeight } = useIsBigScreen();
  const isUprightTablet = isIpad && screenHeight > screenWidth;
  const side = width(250) * (isUprightTablet ? 1.5 : 1);
  const wide = isUprightTablet ? 1.5 : 1;
  const high = isUprightTablet ? 1.2 : 1;

  const badge = useSpringAt(1100, badgeSpring);
  const badgeStyle = useAnimatedStyle(() => ({
    opacity: interpolate(badge.get(), [0, 0.01, 1], [0, 0, 1], 'clamp'),
    transform: [{ scale: 0.6 + 0.4 * badge.get() }],
  }));
  const first = useRise(useSpringAt(1200, cardSpring), RISE);
  const second = useRise(useSpringAt(1350, cardSpring), RISE);
  const third = useRise(useSpringAt(1500, cardSpring), RISE);

  const small = { width: width(170) * wide, height: width(48) * high };
  const large = { width: width(280) * wide, height: width(84) * high };
  return (
    <View aria-hidden style={[styles.block, { width: large.width, height: side }]}>
      <Animated.View
        style={[
          styles.badge,
          badgeStyle,
          { width: side, height: side, borderRadius: side / 2 },
          { backgroundColor: Blue03, borderColor: WhiteSurface },
        ]}
      >
        <Card style={[second, { top: side * 0.48 }]} size={small} picture={help_intro_2} />
        <Card
          style={[third, { top: side * 0.48 + small.height + height(10) }]}
          size={small}
          picture={help_intro_2}
        />
      </Animated.View>
      <Card style={[first, { top: side * 0.08 }]} size={large} picture={help_intro_1} />
    </View>
  );
}

interface CardProps {
  style: object[];
  size: { width: number; height: number };
  picture: string;
}

const Card = ({ style, size, picture }: CardProps) => (
  <Animated.View style={[styles.card, ...style]}>
    <SvgMarkup xml={picture} {...size} />
  </Animated.View>
);

type Spring = { damping: number; mass: number; stiffness: number };

/** Goes from 0 to 1 once, beginning so many milliseconds after the screen has come. */
function useSpringAt(delay: number, { damping, mass, stiffness }: Spring) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withDelay(delay, withSpring(1, { damping, mass, stiffness })));
  }, [progress, delay, damping, mass, stiffness]);
  return progress;
}

/** Comes up from below while it appears. `light` is the progress of its opacity, where that differs. */
function useRise(progress: SharedValue<number>, distance: number, light = progress, most = 1) {
  return useAnimatedStyle(() => ({
    opacity: interpolate(light.get(), [0, 0.1, 0.8, 1], [0, 0, most / 2, most], 'clamp'),
    transform: [{ translateY: (1 - progress.get()) * distance }],
  }));
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  contents: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: down.apart },
  title: { ...phoneWidth, marginTop: height(45), marginBottom: down.close, paddingHorizontal: across.edge },
  details: { ...phoneWidth, paddingHorizontal: '5%' },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
  block: { alignItems: 'center' },
  badge: { borderWidth: width(12), alignItems: 'center', ...clipped },
  card: { position: 'absolute', backgroundColor: '#FFFFFF', borderRadius: corner.sheet, ...lift.menu },
});
