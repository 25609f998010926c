import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, type SharedValue } from 'react-native-reanimated';
import { width, height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { OtherSidePicture, useOtherSide } from '../audio/OtherSide';
import { SpeakingHalo } from '../audio/SpeakingHalo';
import { useCallContext } from '../call-context';
import { type TileType } from './tiles';

interface ConsultantInfoDetailsProps {
  /** Whose tile is the large one. */
  selected: TileType;
  consultantAnimation: SharedValue<number>;
  /** The consultant hasn't joined. */
  loading: boolean;
}

/** The consultant while no picture comes from there. */
export function ConsultantInfoDetails({
  selected,
  consultantAnimation,
  loading,
}: ConsultantInfoDetailsProps) {
  const colors = useColors();
  const { name } = useOtherSide();
  const { isFromAdmin } = useCallContext();
  const isLarge = selected === 'consultant';
  return (
    <Animated.View entering={FadeIn.delay(500)} style={StyleSheet.absoluteFill}>
      {isLarge ? (
        <SpeakingHalo
          level={consultantAnimation}
          largest={1.2}
          style={[styles.round, { backgroundColor: colors.lighterBlueBackground }]}
        />
      ) : null}
      <OtherSidePicture style={[StyleSheet.absoluteFill, styles.round]} />
      {loading ? (
        <View style={[StyleSheet.absoluteFill, styles.round, styles.dim]}>
          <AppSpinner size={56} variant="WhiteBase" />
        </View>
      ) : null}
      {loading && isLarge ? (
        <View accessibilityLiveRegion="polite" style={styles.texts}>
          <AppText look="title" variant="WhiteBase" textAlign="center" numberOfLines={2}>
            {name}
          </AppText>
          <AppText look="text" variant="Blue03" textAlign="center">
            {isFromAdmin ? strings.calling : strings.waitingForSpecialist}
          </AppText>
        </View>
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  round: { borderRadius: 10 },
  dim: { backgroundColor: '#00000033', justifyContent: 'center' },
  // Wider than the picture, so that a long name has room.
  texts: {
    position: 'absolute',
    top: '100%',
    left: -width(90),
    right: -width(90),
    marginTop: height(16),
    gap: height(12),
  },
});
