import { type ComponentProps, type Ref } from 'react';
import { Platform, TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native';
import { TouchableOpacity as GestureTouchableOpacity } from 'react-native-gesture-handler';
import { HitArea } from './HitArea';

export interface TouchableProps extends TouchableOpacityProps {
  /** Lets the gesture system decide between this tap and the drags around it, as inside sheets. */
  gestureHandler?: boolean;
  ref?: Ref<View>;
}

/**
 * The touch target under the kit's controls: a button to screen readers, reachable by keyboard, with the same hit
 * slop everywhere. Give it an `activeOpacity` of 1 for no feedback.
 */
export function Touchable({ gestureHandler = false, children, ref, ...rest }: TouchableProps) {
  // The gesture system's touchable can't be pressed by keyboard in a browser.
  if (gestureHandler && Platform.OS !== 'web') {
    const given = rest as ComponentProps<typeof GestureTouchableOpacity>;
    return (
      <GestureTouchableOpacity accessibilityRole="button" {...given}>
        {children}
      </GestureTouchableOpacity>
    );
  }
  return (
    <TouchableOpacity accessibilityRole="button" {...rest} ref={ref}>
      <HitArea slop={rest.hitSlop} />
      {children}
    </TouchableOpacity>
  );
}
