import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { height } from '@/foundation/sizing';
import { useIsCallLost } from '../audio/use-call-duration';
import { useCallContext } from '../call-context';
import { QualityCapsule } from './QualityCapsule';
import { qualityOf } from './quality';
import { useNetworkQuality } from './use-network-quality';

/** How well the patient's own sound gets out, at the top of a call without pictures. */
export function NetworkQuality() {
  const { patientUid } = useCallContext();
  const measured = useNetworkQuality(patientUid?.hasAudio === true);
  const shown = useIsCallLost() ? qualityOf('down') : measured;
  return (
    <View style={styles.place}>
      <Animated.View key={shown.quality} entering={FadeIn} exiting={FadeOut}>
        <QualityCapsule {...shown} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The old capsule fades where the new one appears, and nothing below it moves.
  place: { marginTop: height(76), height: height(40), alignItems: 'center' },
});
