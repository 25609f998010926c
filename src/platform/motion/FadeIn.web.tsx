import { View } from 'react-native';
import { type FadeInProps } from './types';

const animationKeyframes = { from: { opacity: 0 }, to: { opacity: 1 } };

/** The browser moves it, so the first screen doesn't wait for the library that moves all others. */
export function FadeIn({ duration, delay = 0, style, ...rest }: FadeInProps) {
  // Keyframes exist in the browser's styles only.
  const appearing = {
    animationKeyframes,
    animationDuration: `${duration}ms`,
    animationDelay: `${delay}ms`,
    animationFillMode: 'backwards',
  } as object;
  return <View {...rest} style={[style, appearing]} />;
}
