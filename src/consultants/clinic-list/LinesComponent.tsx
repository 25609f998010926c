import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { height, screenHeight, width } from '@/foundation/sizing';

const rings = Array.from({ length: 12 }, (_, at) => width(40) * (at + 1));

/** Rings that spread from a corner of the header, barely lighter than the clinic's colour. */
export function LinesComponent() {
  const rtl = useRtl();
  const side = rtl ? { right: width(-80) } : { left: width(-80) };
  return (
    <View pointerEvents="none" style={styles.area}>
      {rings.map((diameter) => (
        <View key={diameter} style={[styles.ring, side, { width: diameter, height: diameter }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { position: 'absolute', top: 0, left: 0, right: 0, height: screenHeight / 3, overflow: 'hidden' },
  ring: {
    position: 'absolute',
    bottom: height(-40),
    borderWidth: 1.5,
    borderRadius: 1000,
    borderColor: 'rgba(255,255,255,0.08)',
  },
});
