import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { strings } from '@/foundation/strings';
import { type ChatImage } from '@/shared/conversation/message';
import { MissingPicture } from '@/ui-kit/images/MissingPicture';
import { AppLoading } from '@/ui-kit/states/AppLoading';

interface FullImageProps {
  item: ChatImage;
  index: number;
  /** Which picture is in view while the row moves. */
  place: SharedValue<number>;
  isZooming: SharedValue<number>;
  width: number;
  height: number;
}

/** One picture, as large as it fits. Two fingers bring it closer for as long as they hold it. */
export const FullImageComponent = memo(function FullImage(props: FullImageProps) {
  const { item, index, place, isZooming, width, height } = props;
  const [state, setState] = useState<'loading' | 'shown' | 'missing'>('loading');
  const scale = useSharedValue(1);
  const focalX = useSharedValue(0);
  const focalY = useSharedValue(0);

  const pinch = Gesture.Pinch()
    .onStart(() => isZooming.set(withTiming(1)))
    .onUpdate((event) => {
      scale.set(event.scale);
      focalX.set(event.focalX);
      focalY.set(event.focalY);
    })
    .onFinalize(() => {
      isZooming.set(withTiming(0));
      scale.set(withTiming(1));
    });

  const zoomed = useAnimatedStyle(() => {
    const [right, below] = [focalX.get() - width / 2, focalY.get() - height / 2];
    return {
      transform: [
        { translateX: right },
        { translateY: below },
        { scale: scale.get() },
        { translateX: -right },
        { translateY: -below },
      ],
    };
  }, [width, height]);
  const turned = useAnimatedStyle(() => {
    const share = 1 - 0.3 * Math.min(Math.abs(place.get() - index), 1);
    return { opacity: share, transform: [{ scale: share }] };
  }, [index]);

  return (
    <GestureDetector gesture={pinch}>
      <Animated.View style={[{ width, height }, turned]}>
        <Animated.View style={[StyleSheet.absoluteFill, zoomed]}>
          <Image
            source={item.uri}
            cachePolicy="memory-disk"
            contentFit="contain"
            transition={200}
            accessibilityLabel={strings.photo}
            onLoad={() => setState('shown')}
            onError={() => setState('missing')}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
        {state === 'loading' ? <AppLoading /> : null}
        {state === 'missing' ? (
          <View style={styles.missing}>
            <MissingPicture />
          </View>
        ) : null}
      </Animated.View>
    </GestureDetector>
  );
});

const styles = StyleSheet.create({ missing: { flex: 1 } });
