import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { corner, lift } from '@/foundation/look';
import { height, isIpad, maxScreenHeight, useIsBigScreen, width } from '@/foundation/sizing';
import { designHeight } from '@/foundation/sizing/start-window';
import { useColors } from '@/foundation/theme';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { clipped } from '@/ui-kit/view/clipped';
import { help_intro_1, help_intro_2 } from './pictures';
import { useRise, useSpringAt } from './use-rise';

const cardSpring = { damping: 85, mass: 10, stiffness: 350 };
const badgeSpring = { damping: 105, mass: 8, stiffness: 400 };
const RISE = (180 * maxScreenHeight) / designHeight;

/** Somebody to talk to, and two questions on the way there. It builds up piece by piece. */
export function IntroHelpFadingCircle() {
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

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  badge: { borderWidth: width(12), alignItems: 'center', ...clipped },
  card: { position: 'absolute', backgroundColor: '#FFFFFF', borderRadius: corner.sheet, ...lift.menu },
});
