import { useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import { height, useCustomInsets } from '@/foundation/sizing';
import { SHEET_HANDLE } from './SheetHandle';

/**
 * The height of a sheet that says one thing. A longer message makes it taller, so that nothing is cut off; `others`
 * is the height of what stands above and below the message, in design points.
 */
export function useSmallSheet(others: number) {
  const { bottom } = useCustomInsets();
  const [messageHeight, setMessageHeight] = useState(0);
  return {
    sheetHeight: Math.max(height(234), SHEET_HANDLE + height(others) + messageHeight + bottom),
    onMessageLayout: ({ nativeEvent }: LayoutChangeEvent) => setMessageHeight(nativeEvent.layout.height),
  };
}
