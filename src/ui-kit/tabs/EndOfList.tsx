import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { height } from '@/foundation/sizing';

/** Lets a list fade out behind a bar that floats over its end. */
export const EndOfList = ({ inset = 0 }: { inset?: number }) => (
  <LinearGradient
    pointerEvents="none"
    colors={['rgba(255,255,255,0)', '#FFFFFF']}
    style={[styles.fade, { height: height(100) + inset }]}
  />
);

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
