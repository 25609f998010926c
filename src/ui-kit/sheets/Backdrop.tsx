import { type MouseEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { type BackdropProps } from './Backdrop.native';

/**
 * Surrounds a sheet, and closes it with a tap. People who don't see it use the close button or Escape, so it
 * takes no focus. A window that opens would focus it first, and the ring would surround the whole page.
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
