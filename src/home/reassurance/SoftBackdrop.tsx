import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { width } from '@/foundation/sizing';

/** A light gradient with pale circles, behind the contents of a card that clips it. */
export const SoftBackdrop = ({ colors }: { colors: readonly [string, string] }) => (
  <View aria-hidden style={styles.whole}>
    <LinearGradient
      colors={colors}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={StyleSheet.absoluteFill}
    />
    <View style={[styles.circle, styles.large]} />
    <View style={[styles.circle, styles.small]} />
  </View>
);

const round = (diameter: number) => ({ width: diameter, height: diameter, borderRadius: diameter / 2 });

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  circle: { position: 'absolute', backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  large: { ...round(width(170)), top: -width(70), left: -width(40) },
  small: { ...round(width(120)), bottom: -width(50), right: -width(20) },
});
