/*
 * Draws the emoji from the community store in a round frame, once for the page where it is picked
 * and once, with an outline and a pen, for the page with the name. Both components read the same
 * selectedEmoji, so a new pick reaches them without props. FadingEmoji uses the emoji as its key,
 * so a change remounts the view and the old one fades out while the new one fades in. With nothing
 * picked, the first shows a placeholder icon and the second an empty ring.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { corner } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { fontSize, width } from '@/foundation/sizing';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { noEmoji } from '@/ui-kit/icons/community';
import { editIconSvg } from '@/ui-kit/icons/marks';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { Touchable } from '@/ui-kit/view/Touchable';

const SIDE = width(112);
const BADGE = width(24);
/**
 * 30 degrees in radians, counted from straight down. The sine gives the sideways share of the
 * radius (0.5) and the cosine the downward share (about 0.87). Both offsets of the pen need the
 * same angle, or it leaves the circle.
 */
const PEN = 30 * (Math.PI / 180);

/** The emoji that the patient is choosing. */
export function CommunityAvatar() {
  const { selectedEmoji } = useCommunitySelector();
  return (
    <Animated.View entering={FadeIn.duration(500)} style={styles.place}>
      <AnimatedColorView
        state={Boolean(selectedEmoji)}
        colorRange={['#F5F5F7', '#F9F4C5']}
        duration={1000}
        style={styles.circle}
      >
        {selectedEmoji ? <FadingEmoji emoji={selectedEmoji} /> : <AppIcon icon={noEmoji} size={36} />}
      </AnimatedColorView>
    </Animated.View>
  );
}

/** The same beside the name. Its pen leads back to the emojis. */
export function UpdatedCommunityAvatar() {
  const navigation = useRootNavigation();
  const rtl = useRtl();
  const { BlueBase, Blue03, WhiteBase } = useColors();
  const { selectedEmoji } = useCommunitySelector();
  // On the ring, a little to the side of its lowest point.
  const beside = SIDE / 2 + (SIDE / 2) * Math.sin(PEN) - BADGE / 2;
  // The side offset counts from the right edge in a right-to-left language, which mirrors the pen.
  // In unscaled sizes it is 56 + 56 × 0.5 − 12 = 72, where the last term leads from the badge's
  // centre to its edge.
  return (
    <View style={[styles.place, styles.circle, styles.ring, { borderColor: BlueBase }]}>
      {selectedEmoji ? <FadingEmoji emoji={selectedEmoji} /> : null}
      <Touchable
        aria-label={strings.changeEmoji}
        hitSlop={width(12)}
        onPress={() => navigation.goBack()}
        style={[
          styles.pen,
          rtl ? { right: beside } : { left: beside },
          { backgroundColor: Blue03, borderColor: WhiteBase },
        ]}
      >
        <AppIcon icon={editIconSvg} size={16} />
      </Touchable>
    </View>
  );
}

/** Each emoji fades in over the one before it. */
const FadingEmoji = ({ emoji }: { emoji: string }) => (
  <Animated.View
    key={emoji}
    entering={FadeIn.duration(500)}
    exiting={FadeOut.duration(500)}
    style={[StyleSheet.absoluteFill, styles.emoji]}
  >
    <AppText {...hiddenFromRecordings} size={56} style={{ lineHeight: fontSize(56) * 1.3 }}>
      {emoji}
    </AppText>
  </Animated.View>
);

/**
 * The pen has only its top here, about 56 + 48.5 − 12 = 92.5 unscaled, because its side depends on
 * the language.
 */
const styles = StyleSheet.create({
  place: { alignSelf: 'center' },
  circle: {
    width: SIDE,
    height: SIDE,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: { borderWidth: width(2) },
  emoji: { alignItems: 'center', justifyContent: 'center' },
  pen: {
    position: 'absolute',
    top: SIDE / 2 + (SIDE / 2) * Math.cos(PEN) - BADGE / 2,
    width: BADGE,
    height: BADGE,
    borderRadius: corner.round,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
