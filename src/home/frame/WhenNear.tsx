import { type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { PlaceholderContext } from '@/foundation/lazy';
import { OptionalPart } from '@/ui-kit/states/OptionalPart';
import { useScrollSteps } from './use-scroll-steps';

interface WhenNearProps {
  /** How far the section is scrolled, and how much of it is in sight. */
  translateY: SharedValue<number>;
  contentHeight: SharedValue<number>;
  /** About as high as what will stand here. */
  height: number;
  children: ReactNode;
}

/** Draws and loads what lies further down once the patient comes near it. */
export function WhenNear({ translateY, contentHeight, height, children }: WhenNearProps) {
  const [isNear, setNear] = useState(false);
  const top = useSharedValue(Infinity);
  useAnimatedReaction(
    () => contentHeight.get() > 0 && top.get() < translateY.get() + 1.5 * contentHeight.get(),
    (isReached) => {
      if (isReached) scheduleOnRN(setNear, true);
    },
  );

  // Browsers don't say that a place has moved because something above it came or went.
  const place = useRef<View>(null);
  const look = () =>
    place.current?.measureInWindow((_x, y, _width, size) => {
      // Behind another tab nothing has a size.
      if (size && y < 2 * contentHeight.get()) setNear(true);
    });
  useScrollSteps(translateY, isNear ? undefined : look);
  if (isNear) {
    // The room stays while the row is fetched: without it the next ones would come near and be fetched too.
    return (
      <OptionalPart>
        <PlaceholderContext value={<View style={{ height }} />}>{children}</PlaceholderContext>
      </OptionalPart>
    );
  }
  // Behind another screen it lies at the top, without a size.
  const followPlace = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height) top.set(layout.y);
  };
  return <View ref={place} style={{ height }} onLayout={followPlace} />;
}
