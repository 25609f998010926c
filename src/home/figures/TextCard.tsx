/*
 * Draws a text bubble with a pointer below it, in the upper half of whatever holds it. The pointer
 * is a square turned by 45 degrees that comes before the bubble in the tree, so the bubble covers
 * its upper part. The layer fills its parent absolutely, so the parent has to have a size of its
 * own.
 */
import { BlurView } from 'expo-blur';
import { StyleSheet, View } from 'react-native';
import { IsIos } from '@/foundation/constants';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';

/** A speech bubble over the logo. */
export const TextCard = () => (
  <View style={styles.layer}>
    <View style={styles.pointer}>
      <Blur />
    </View>
    <View style={styles.bubble}>
      <Blur />
      <AppText size={14} weight="500" textAlign="center">
        {strings.notAlone}
      </AppText>
    </View>
  </View>
);

/** The rings behind the bubble stay a hint. */
const Blur = () => (IsIos ? <BlurView tint="light" intensity={2} style={StyleSheet.absoluteFill} /> : null);

/**
 * The last two digits are the opacity: F2 is 242 of 255, about 95 percent.
 */
const paleBlue = '#DDE5FEF2';

/**
 * The middle of the pointer lies at 44.5 + 12 = 56.5 and half its diagonal is about 17, so before
 * rounding its tip is near 39.5, some 13 below the bubble's edge at 52.5. Hidden overflow keeps
 * the blur within the round corners.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, bottom: '50%', alignItems: 'center', justifyContent: 'flex-end' },
  bubble: {
    marginBottom: width(52.5),
    paddingVertical: height(12),
    paddingHorizontal: width(16),
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: paleBlue,
  },
  pointer: {
    position: 'absolute',
    bottom: width(44.5),
    width: width(24),
    height: width(24),
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: paleBlue,
    transform: [{ rotate: '45deg' }],
  },
});
