import { StyleSheet, TouchableOpacity, View, type Insets } from 'react-native';
import { useColors } from '@/foundation/theme';
import { pressByKey } from './press-by-key';
import { type TouchableProps } from './Touchable';

const keys = { onKeyDownCapture: pressByKey };

/** In a browser. The gesture system's own target can't be pressed by keyboard there. */
export function PressTarget({ gestureHandler: _, children, style, ...rest }: TouchableProps) {
  const { BlueBase } = useColors();
  // Browsers draw the ring themselves, for whoever comes by keyboard.
  const ring = { outlineColor: BlueBase, outlineWidth: 2, outlineOffset: 2 };
  return (
    <TouchableOpacity {...rest} {...keys} style={[ring, style]}>
      <HitArea slop={rest.hitSlop} />
      {children}
    </TouchableOpacity>
  );
}

/** Browsers know no hit slop: an empty frame inside the target takes the taps that fall beside the drawing. */
function HitArea({ slop }: { slop: Insets | number | null | undefined }) {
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
