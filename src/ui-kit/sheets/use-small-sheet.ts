import { useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import { height, useCustomInsets } from '@/foundation/sizing';

const handleStrip = 25;

/**
 * The height of a sheet that says one thing. A longer message makes it taller, so that nothing is cut off; `others`
 * is the height of what stands above and below the message, in design points.
 */
export function useSmallSheet(others: number) {
  const { bottom } = useCustomInsets();
  const [messageHeight, setMessageHeight] = useState(0);
  return {
    sheetHeight: Math.max(height(234), height(handleStrip + others) + messageHeight + bottom),
    onMessageLayout: ({ nativeEvent }: LayoutChangeEvent) => setMessageHeight(nativeEvent.layout.height),
  };
}
