import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

export interface BackdropProps {
  onPress: () => void;
  children?: ReactNode;
}

export function Backdrop({ onPress, children }: BackdropProps) {
  return (
    <Pressable aria-hidden onPress={onPress} style={StyleSheet.absoluteFill}>
      {children}
    </Pressable>
  );
}
