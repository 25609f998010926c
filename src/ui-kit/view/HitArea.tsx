import { StyleSheet, View, type Insets } from 'react-native';

/**
 * Browsers know no hit slop: an empty frame inside the touch target takes the taps that fall beside the drawing.
 */
export function HitArea({ slop }: { slop: Insets | number | null | undefined }) {
  if (!slop) return null;
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;
  return <View style={[styles.frame, { top: -top, bottom: -bottom, left: -left, right: -right }]} />;
}

const styles = StyleSheet.create({ frame: { position: 'absolute' } });
