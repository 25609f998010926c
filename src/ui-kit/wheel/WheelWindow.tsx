import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { corner } from '@/foundation/look';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ROW_HEIGHT, WHEEL_HEIGHT } from './wheel-size';

interface WheelWindowProps {
  /** One wheel, or a row of them. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Surrounds one or more wheels. It marks the chosen row, and makes the others fade. */
export function WheelWindow({ children, style }: WheelWindowProps) {
  return (
    <View style={style}>
      <VariantView variant="Gray02" style={styles.band} />
      {children}
      <LinearGradient colors={SOLID_TO_CLEAR} style={[styles.fade, { top: 0 }]} />
      <LinearGradient colors={CLEAR_TO_SOLID} style={[styles.fade, { bottom: 0 }]} />
    </View>
  );
}

const SOLID_TO_CLEAR = ['rgba(255, 255, 255, 0.95)', 'rgba(255, 255, 255, 0.35)'] as const;
const CLEAR_TO_SOLID = ['rgba(255, 255, 255, 0.35)', 'rgba(255, 255, 255, 0.95)'] as const;

const beside = (WHEEL_HEIGHT - ROW_HEIGHT) / 2;

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: beside,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderRadius: corner.box,
  },
  fade: { position: 'absolute', left: 0, right: 0, height: beside, pointerEvents: 'none' },
});
