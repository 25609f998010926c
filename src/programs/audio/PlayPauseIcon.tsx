import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { pauseMark, playMark } from './icons';

interface PlayPauseIconProps {
  isPlaying: boolean;
  /** Points of the design. */
  size: number;
  color: string;
  /** Milliseconds in which one mark turns into the other. */
  duration: number;
}

/** Shows what a press does. */
export function PlayPauseIcon({ isPlaying, size, color, duration }: PlayPauseIconProps) {
  const turned = useDerivedValue(() => withTiming(isPlaying ? 1 : 0, { duration }), [isPlaying, duration]);
  const play = useAnimatedStyle(() => ({
    opacity: 1 - turned.get(),
    transform: [{ rotate: `${60 * turned.get()}deg` }],
  }));
  const pause = useAnimatedStyle(() => ({
    opacity: turned.get(),
    transform: [{ rotate: `${60 * (turned.get() - 1)}deg` }],
  }));
  return (
    <View>
      <Animated.View style={play}>
        <AppIcon icon={playMark} size={size} stroke={color} />
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, pause]}>
        <AppIcon icon={pauseMark} size={size} stroke={color} />
      </Animated.View>
    </View>
  );
}
