import { Image, type ImageContentFit } from 'expo-image';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { WhenOnline } from '@/ui-kit/states/WhenOnline';
import { Blurhash } from './Blurhash';
import { MissingPicture } from './MissingPicture';

export type ResizeMode = 'cover' | 'contain' | 'stretch';

interface ImageWithBlurhashProps {
  imageUri?: string;
  /** The preview that the server sends with the picture. */
  blurhash?: string;
  /** Shown in place of the preview, or above it. */
  skelton?: ReactNode;
  /** The size and shape of the box. */
  imageStyle?: StyleProp<ViewStyle>;
  resizeMode?: ResizeMode;
  /** Called when the placeholder has gone. */
  onAnimationEnd?: () => void;
}

const fadeDuration = 700;
/** Milliseconds. A picture that loads faster came from the cache, and needs no fade. */
const instant = 5;

export const contentFitOf = (mode?: ResizeMode): ImageContentFit | undefined =>
  mode === 'stretch' ? 'fill' : mode;

/** A remote picture that shows a placeholder while it loads. */
export function ImageWithBlurhash({
  imageUri,
  blurhash,
  skelton,
  imageStyle,
  resizeMode,
  onAnimationEnd,
}: ImageWithBlurhashProps) {
  const [covered, setCovered] = useState(true);
  const [failedUri, setFailedUri] = useState<string>();
  const isMissing = !imageUri || imageUri === failedUri;
  const cover = useSharedValue(1);
  const coverStyle = useAnimatedStyle(() => ({ opacity: cover.get() }));

  const startedAt = useRef(0);
  const markStart = () => {
    startedAt.current = Date.now();
  };
  // Browsers don't report when the loading starts.
  useEffect(markStart, [imageUri]);

  const finish = () => {
    setCovered(false);
    onAnimationEnd?.();
  };
  const uncover = () => {
    if (Date.now() - startedAt.current < instant) {
      cover.set(0);
      finish();
      return;
    }
    cover.set(
      withTiming(0, { duration: fadeDuration }, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(finish);
      }),
    );
  };

  return (
    <View style={[imageStyle, styles.box]}>
      {isMissing ? (
        <>
          <MissingPicture />
          <WhenOnline onConnection={() => setFailedUri(undefined)} />
        </>
      ) : (
        <Image
          source={imageUri}
          recyclingKey={imageUri}
          cachePolicy="memory-disk"
          contentFit={contentFitOf(resizeMode)}
          accessibilityLabel=""
          onLoadStart={markStart}
          onError={() => setFailedUri(imageUri)}
          onLoadEnd={uncover}
          style={styles.untouched}
        />
      )}
      {covered && blurhash ? (
        <Animated.View style={[styles.untouched, coverStyle]}>
          <Blurhash blurhash={blurhash} style={styles.full} />
        </Animated.View>
      ) : null}
      {covered && skelton ? (
        <Animated.View style={[styles.untouched, coverStyle]}>{skelton}</Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  // A browser forgets a press on something that goes away before the finger does, and the card would not open.
  untouched: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  full: { width: '100%', height: '100%' },
});

export default ImageWithBlurhash;
