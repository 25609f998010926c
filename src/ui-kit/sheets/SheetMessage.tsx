import { useState } from 'react';
import { StyleSheet, type TextProps, type LayoutChangeEvent } from 'react-native';
import { width, height, useCustomInsets } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { SHEET_HANDLE } from './SheetHandle';

/** The message of a small sheet. */
export function SheetMessage(text: Pick<TextProps, 'children' | 'onLayout'>) {
  return <AppText look="body" textAlign="center" numberOfLines={12} style={styles.message} {...text} />;
}

/**
 * The height of a sheet with one message. A longer message makes it higher, so that nothing is cut off.
 * `others` is the height of everything above and below the message, in design points.
 */
export function useSmallSheet(others: number) {
  const { edge } = useCustomInsets();
  const [messageHeight, setMessageHeight] = useState(0);
  return {
    sheetHeight: Math.max(height(234), SHEET_HANDLE + height(others) + messageHeight + edge),
    onMessageLayout: ({ nativeEvent }: LayoutChangeEvent) => setMessageHeight(nativeEvent.layout.height),
  };
}

const styles = StyleSheet.create({
  message: { alignSelf: 'center', maxWidth: width(351) },
});
