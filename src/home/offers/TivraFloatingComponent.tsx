/*
 * Shows members a floating pill at the side of the page that slides open to offer the breathing
 * app. The wrapper asks for the membership first, so for others the pill's state and animations
 * don't even exist. One toggle changes two things together: React state for what is rendered and
 * announced, and a shared value for the slide. The slide also needs the pill's measured width, so
 * the pill stays transparent until its first layout.
 */
import { BlurView } from 'expo-blur';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { tivraLink } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { openLink } from '@/platform/links';
import { useHalvioPlusSubscription } from '@/server/membership';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { picture } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

/** What is seen of the closed pill, and what the open one keeps behind the edge of the page. */
const PEEK = width(50);
/**
 * The open pill is still pushed out this far, which leaves the spring some room to overshoot
 * inwards before the pill's end comes into view.
 */
const BEHIND = width(24);

/** The breathing app is a present to members. */
export const TivraFloatingComponentWrapper = () =>
  useHalvioPlusSubscription().isHalvioPlusSubscribed ? <TivraFloatingComponent /> : null;

/** A pill that peeks in from the side of the page and opens at a tap. It offers the service's breathing app. */
function TivraFloatingComponent() {
  const rtl = useRtl();
  // The pill sits at the right edge, or at the left in right-to-left languages; this sign turns
  // every offset towards that edge.
  const outwards = rtl ? -1 : 1;
  const [isClosed, setClosed] = useState(true);
  // 0 means not measured yet.
  const pillWidth = useSharedValue(0);
  // 1 is closed and 0 is open; the spring passes through the values between, and may go slightly
  // past them.
  const closing = useSharedValue(1);
  const toggle = () => {
    setClosed(!isClosed);
    // Here isClosed still has its value from before the press, so true sends the pill to 0, which
    // is open.
    closing.set(withSpring(isClosed ? 0 : 1, { mass: 0.6 }));
  };

  // With a pill of 300, and 50 and 24 taken unscaled, closed gives 24 + (300 - 50 - 24) = 250, so
  // 50 stay in view. Open gives 24 + 0 = 24. Before the first layout the width is 0 and the offset
  // means nothing, which the opacity of 0 hides.
  const place = useAnimatedStyle(() => {
    const way = closing.get() * (pillWidth.get() - PEEK - BEHIND);
    return {
      opacity: withTiming(pillWidth.get() ? 1 : 0),
      transform: [{ translateX: outwards * (BEHIND + way) }],
    };
  });
  // The texts only fade and keep their place in the row, so the measured width is the same open or
  // closed.
  const fading = useAnimatedStyle(() => ({ opacity: withTiming(isClosed ? 0 : 1) }));

  // The layout width covers the part outside the page too, and a transform doesn't change it, so
  // sliding sets off no new measuring. If the texts change in length, the new width moves the pill
  // by itself.
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => pillWidth.set(nativeEvent.layout.width)}
      style={[styles.place, rtl ? styles.atLeft : styles.atRight, place]}
    >
      <BlurView tint="light" intensity={60} style={[styles.pill, rtl ? styles.roundRight : styles.roundLeft]}>
        <Row alignItems="center" style={styles.row}>
          <Touchable
            activeOpacity={0.7}
            hitSlop={9}
            aria-label={strings.openTivra}
            aria-expanded={!isClosed}
            onPress={toggle}
          >
            <AppIcon icon={leavesIcon} size={26} />
          </Touchable>
          <Animated.View aria-hidden={isClosed} style={[styles.texts, fading]}>
            <Row alignItems="center" style={styles.line}>
              <AppText look="tiny" variant="Black01">
                {strings.stopAndBreathe}
              </AppText>
              <View style={styles.badge}>
                <AppText look="badge" size={10} variant="Black01">
                  {strings.free3}
                </AppText>
              </View>
            </Row>
            <AppText look="tiny" strong variant="Black01">
              {strings.innovativeWithTivra}
            </AppText>
          </Animated.View>
          <Touchable
            // What lies outside the page is out of reach for keyboards and screen readers.
            aria-hidden={isClosed}
            focusable={!isClosed}
            activeOpacity={0.7}
            onPress={() => void openLink(tivraLink)}
          >
            <VariantView variant="BlueBase" style={styles.button}>
              <AppText look="tiny" variant="WhiteBase">
                {strings.downloadTivra}
              </AppText>
            </VariantView>
          </Touchable>
          <View style={styles.end} />
        </Row>
      </BlurView>
      {isClosed ? null : (
        <Animated.View
          entering={FadeIn}
          exiting={FadeOut}
          style={[styles.close, rtl ? styles.closeRight : styles.closeLeft]}
        >
          <Touchable activeOpacity={0.7} aria-label={strings.close} onPress={toggle}>
            <AppIcon icon={crossIcon} size={16} />
          </Touchable>
        </Animated.View>
      )}
    </Animated.View>
  );
}

/**
 * Stands first in the row, on the side that peeks in, so it can be pressed while the pill is
 * closed.
 */
const leavesIcon = picture(
  26,
  26,
  '<path fill="#486DF6" d="M13 2.5c3.6 3.4 5 7 5 10.4S16.4 19.6 13 22c-3.4-2.4-5-5.7-5-9.1s1.4-7 5-10.4z"/><path fill="#91A7FA" d="M1.5 10.5c4.3.2 7.2 1.7 9 4.2 1.4 2 2 4.4 1.9 7.3-3.6-.2-6.5-1.4-8.5-3.7-1.7-2-2.5-4.6-2.4-7.8zM24.5 10.5c-4.3.2-7.2 1.7-9 4.2-1.4 2-2 4.4-1.9 7.3 3.6-.2 6.5-1.4 8.5-3.7 1.7-2 2.5-4.6 2.4-7.8z"/>',
);
/**
 * Brings its own dark disc, so it stays visible on the edge of the pill, where it overlaps the
 * page.
 */
const crossIcon = picture(
  16,
  16,
  '<circle cx="8" cy="8" r="8" fill="#0A1326"/><path stroke="#FFFFFF" d="M5.5 5.5l5 5M10.5 5.5l-5 5"/>',
);

/**
 * The side at the page's edge has neither rounding nor border, so the pill seems to come out of
 * it. The close button sits at the opposite, inner corner and a little above the pill, which is
 * why it is placed outside the blurred view with its hidden overflow.
 */
const styles = StyleSheet.create({
  // It comes before the page in the code, as all that floats.
  place: { position: 'absolute', zIndex: 1, top: '50%', maxWidth: '100%' },
  atLeft: { left: 0 },
  atRight: { right: 0 },
  pill: {
    borderWidth: 1,
    borderColor: 'rgba(72, 109, 246, 0.4)',
    overflow: 'hidden',
  },
  roundLeft: {
    borderTopLeftRadius: corner.round,
    borderBottomLeftRadius: corner.round,
    borderRightWidth: 0,
  },
  roundRight: {
    borderTopRightRadius: corner.round,
    borderBottomRightRadius: corner.round,
    borderLeftWidth: 0,
  },
  row: {
    minHeight: height(50),
    gap: across.close,
    paddingHorizontal: across.near,
    // Light enough for dark letters, whatever lies behind.
    backgroundColor: 'rgba(238, 241, 254, 0.8)',
  },
  texts: { flexShrink: 1 },
  line: { gap: across.close },
  badge: { paddingHorizontal: across.close, borderRadius: corner.round, backgroundColor: '#FFD84D' },
  button: {
    minHeight: tall.chip,
    justifyContent: 'center',
    paddingHorizontal: across.close,
    borderRadius: corner.round,
  },
  // Lies behind the edge of the page.
  end: { width: across.edge },
  close: { position: 'absolute', top: -down.tight },
  closeLeft: { left: 3 },
  closeRight: { right: 3 },
});
