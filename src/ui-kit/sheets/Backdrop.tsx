import { type MouseEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { type BackdropProps } from './Backdrop.native';

/**
 * What lies around a sheet and closes it with a tap. People who don't see it have the close button and Escape, so it
 * takes no focus: a window that opens would give it away to the first thing that does, and ring the whole page.
 */
export function Backdrop({ onPress, children }: BackdropProps) {
  const click = {
    onClick: (event: MouseEvent) => {
      event.stopPropagation();
      onPress();
    },
  };
  return (
    <View aria-hidden {...click} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
