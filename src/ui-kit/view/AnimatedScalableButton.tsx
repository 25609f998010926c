import { Platform, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { Touchable, type TouchableProps } from './Touchable';

interface AnimatedScalableButtonProps extends Omit<TouchableProps, 'gestureHandler' | 'activeOpacity'> {
  /** The smallest scale of the press animation. */
  scale?: number;
  /** Uses the gesture system's touch target. */
  TouchableOpacity?: boolean;
}

const animates = Platform.OS !== 'android';

/** A touch target whose content shrinks for a moment when it is pressed. On Android it doesn't move. */
export function AnimatedScalableButton({
  scale,
  TouchableOpacity: gestureHandler = false,
  children,
  ...rest
}: AnimatedScalableButtonProps) {
  const smallest = scale || 0.95;
  const progress = useSharedValue(0);
  const pressed = useAnimatedStyle(() => {
    const value = interpolate(progress.get(), [0, 0.5, 1], [1, smallest, 1], Extrapolation.CLAMP);
    return { opacity: value, transform: [{ scale: value }] };
  }, [smallest]);

  // Both ends of the animation look the same, so that each press can run it in the other direction.
  const animatePress = () => progress.set(withSpring(progress.get() === 1 ? 0 : 1));

  return (
    <Touchable
      gestureHandler={gestureHandler}
      activeOpacity={1}
      onPressIn={animates ? animatePress : undefined}
      {...rest}
    >
      {animates ? <Animated.View style={pressed}>{children}</Animated.View> : <View>{children}</View>}
    </Touchable>
  );
}
