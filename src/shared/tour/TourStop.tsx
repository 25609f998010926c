import { type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { TourScrollContext, type TourStep, useTour } from './tour';

type TourStopProps = Pick<TourStep, 'zone' | 'text' | 'corner'> & { children: ReactNode };

/** A place that the guided tour stops at. */
export function TourStop({ zone, text, corner, children }: TourStopProps) {
  const { register } = useTour();
  const place = useRef<View>(null);
  const scrollTo = use(TourScrollContext);
  const reveal = useEffectEvent(() => {
    if (place.current) scrollTo(place.current);
  });
  useEffect(
    () =>
      place.current
        ? register({ zone, text, corner, element: place.current, reveal: () => reveal() })
        : undefined,
    [register, text, zone, corner],
  );
  return (
    <View ref={place} collapsable={false}>
      {children}
    </View>
  );
}
