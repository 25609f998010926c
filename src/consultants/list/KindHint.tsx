import { StyleSheet } from 'react-native';
import Animated, { FadeInUp, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { corner } from '@/foundation/look';
import { fontSize, height, screenHeight, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { doctorsHintIcon, therapistsHintIcon } from './list-icons';

/** What doctors do and therapists don't, or the other way round. */
export function KindHint({ isDoctors }: { isDoctors: boolean }) {
  return (
    <Animated.View entering={FadeInUp} exiting={FadeOutUp} layout={LinearTransition} style={styles.place}>
      <Row alignItems="center" style={styles.band}>
        <AppIcon icon={isDoctors ? doctorsHintIcon : therapistsHintIcon} size={24} />
        <AppText look="note" variant="BlueBase" style={styles.text}>
          {isDoctors ? strings.doctorsubTitle2 : strings.PsychotherapistsSubTitle2}
        </AppText>
      </Row>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: width(16), paddingTop: height(12), paddingBottom: height(8) },
  band: {
    gap: width(8),
    borderRadius: corner.field,
    paddingHorizontal: width(8),
    paddingVertical: height(8),
    backgroundColor: 'rgba(81, 103, 176, 0.1)',
  },
  // On a low phone heights shrink more than letters, whose tails would be cut.
  text: { flex: 1, lineHeight: screenHeight > 1024 ? height(28) : Math.max(height(18), fontSize(18)) },
});
