import { Pressable, StyleSheet } from 'react-native';
import { type BackdropProps } from './Backdrop';

export function Backdrop({ onPress, children }: BackdropProps) {
  return (
    <Pressable aria-hidden onPress={onPress} style={StyleSheet.absoluteFill}>
      {children}
    </Pressable>
  );
}
