import { StyleSheet } from 'react-native';
import { fontSize, height } from './scale';

/**
 * A small shared button.
 * @deprecated Nothing uses it; take `ActionButton`.
 */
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
