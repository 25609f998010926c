import { useRef } from 'react';
import { type LayoutChangeEvent } from 'react-native';

/**
 * For `onLayout`: tells how high something is. Phones round a height by the place, so whatever stands elsewhere because
 * of its own height would become a little higher and lower for ever. Less than a point counts as no change.
 */
export function useHeight(tell: (height: number) => void) {
  const told = useRef(Number.NaN);
  return ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    if (Math.abs(height - told.current) < 1) return;
    told.current = height;
    tell(height);
  };
}
