import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useTour } from './tour';

/** A place that the guided tour stops at. */
export function TourStop({ zone, text, children }: { zone: number; text: string; children: ReactNode }) {
  const { register } = useTour();
  const place = useRef<View>(null);
  useEffect(
    () => (place.current ? register({ zone, text, element: place.current }) : undefined),
    [register, text, zone],
  );
  return (
    <View ref={place} collapsable={false}>
      {children}
    </View>
  );
}
