import { StyleSheet } from 'react-native';
import { fontSize, height } from './scale';

/** A small shared button. Style factories are called with the palette; this one needs none of it. */
export const style = (_colors?: unknown) =>
  StyleSheet.create({
    button: {
      backgroundColor: '#486DF6',
      minHeight: height(32),
      borderRadius: 8,
      alignItems: 'center',
      justifyContent: 'center',
    },
    buttonText: { fontSize: fontSize(13), fontWeight: '500' },
  });
