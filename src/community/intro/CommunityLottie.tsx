import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { width } from '@/foundation/sizing';
import { picture } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';

const SIDE = width(194);

const layer = (art: string) => picture(194, 194, art);

/** From the back to the front. Each comes a little after the one before it. */
const layers = [
  layer(
    '<circle cx="97" cy="97" r="78" fill="#E9EDFE"/><circle cx="24" cy="48" r="5" fill="#ADE6F5"/><circle cx="172" cy="42" r="6" fill="#FFEEC3"/><circle cx="180" cy="140" r="4" fill="#91A7FA"/><circle cx="34" cy="156" r="6" fill="#A1E6C5"/>',
  ),
  layer(
    '<path fill="#486DF6" d="M45 48h58a14 14 0 0 1 14 14v30a14 14 0 0 1-14 14H68l-18 14v-14h-5a14 14 0 0 1-14-14V62a14 14 0 0 1 14-14z"/><path stroke="#FFFFFF" stroke-width="5" d="M62 70h.01M86 70h.01M60 84c7 8 21 8 28 0"/>',
  ),
  layer(
    '<path fill="#FFB36B" d="M104 86h46a14 14 0 0 1 14 14v26a14 14 0 0 1-14 14h-5v14l-18-14h-23a14 14 0 0 1-14-14v-26a14 14 0 0 1 14-14z"/><path fill="#FFFFFF" d="M127 126c-9-6-15-11-15-17.500a8 8 0 0 1 15-4 8 8 0 0 1 15 4c0 6.500-6 11.500-15 17.500z"/>',
  ),
  layer(
    '<path fill="#FFFFFF" stroke="#C4D0FC" stroke-width="2" d="M56 122h34a10 10 0 0 1 10 10v12a10 10 0 0 1-10 10H74l-12 9v-9h-6a10 10 0 0 1-10-10v-12a10 10 0 0 1 10-10z"/><path stroke="#13C16D" stroke-width="5" d="M61 138h.01M73 138h.01M85 138h.01"/>',
  ),
];

/** People who write to each other. It plays once. */
export const CommunityLottie = () => (
  <View aria-hidden style={styles.picture}>
    {layers.map((art, at) => (
      <Animated.View
        key={at}
        entering={ZoomIn.delay(at * 220)
          .springify()
          .damping(14)}
        style={StyleSheet.absoluteFill}
      >
        <SvgMarkup xml={art} width={SIDE} height={SIDE} />
      </Animated.View>
    ))}
  </View>
);

const styles = StyleSheet.create({ picture: { width: SIDE, height: SIDE, alignSelf: 'center' } });
