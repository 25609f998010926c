import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useColors } from '@/foundation/theme';

/** Lies behind white texts that stand on a person's picture. */
export const VEIL = 'rgba(10, 19, 38, 0.45)';

/** Darkens what is at the top and at the bottom, where the buttons are. */
export function Shade({ children }: { children?: ReactNode }) {
  const { blackBackgroundColor: dark } = useColors();
  return (
    <LinearGradient
      colors={[`${dark}80`, `${dark}00`, `${dark}80`]}
      pointerEvents={children ? 'auto' : 'none'}
      style={StyleSheet.absoluteFill}
    >
      {children}
    </LinearGradient>
  );
}
