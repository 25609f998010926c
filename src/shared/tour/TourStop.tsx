import { type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { TourScrollContext, useTour } from './tour';

/** A place that the guided tour stops at. */
export function TourStop({ zone, text, children }: { zone: number; text: string; children: ReactNode }) {
  const { register } = useTour();
  const place = useRef<View>(null);
  const scrollTo = use(TourScrollContext);
  const reveal = useEffectEvent(() => {
    if (place.current) scrollTo(place.current);
  });
  useEffect(
    () =>
      place.current ? register({ zone, text, element: place.current, reveal: () => reveal() }) : undefined,
    [register, text, zone],
  );
  return (
    <View ref={place} collapsable={false}>
      {children}
    </View>
  );
}
