import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTimer } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { Touchable } from '@/ui-kit/view/Touchable';
import { contentFitOf, type ResizeMode } from './ImageWithBlurhash';

interface ImageModalProps {
  imageUri: string;
  /** Size of the thumbnail on the screen, in points, and the place of its top left corner. */
  width: number;
  height: number;
  left: number;
  top: number;
  show: boolean;
  /** Called when the closing animation has ended. The owner then removes the viewer. */
  onClose: () => void;
  /** How the sharp picture fills its square. */
  resizeMode?: ResizeMode;
}

const duration = 500;
const cornerRadius = 8;

/**
 * The place of the enlarged thumbnail: in the middle of the window, and as wide as it. In a window that is
 * wider than high its height decides, so that the whole picture is visible.
 */
export function enlargedPlace(
  thumbnail: { left: number; top: number; width: number; height: number },
  window: { width: number; height: number },
) {
  const side = Math.min(window.width, window.height);
  const scale = side / thumbnail.width;
  return {
    side,
    scale,
    right: (window.width - thumbnail.width) / 2 - thumbnail.left,
    down: (window.height - thumbnail.height) / 2 - thumbnail.top,
    // Becomes 8 points when the picture is enlarged.
    borderRadius: cornerRadius / scale,
  };
}

/** The full-screen viewer: the thumbnail glides to the middle, grows and gives way to the sharp picture. */
export function ImageModal({
  imageUri,
  width,
  height,
  left,
  top,
  show,
  onClose,
  resizeMode,
}: ImageModalProps) {
  const colors = useColors();
  const window = useWindowDimensions();
  const { side, scale, right, down, borderRadius } = enlargedPlace({ left, top, width, height }, window);

  const progress = useSharedValue(0);
  const sharpness = useSharedValue(0);
  const closing = useRef(false);
  const timer = useTimer();

  useEffect(() => {
    progress.set(withTiming(1, { duration }));
    timer.start(() => sharpness.set(1), duration);
  }, [progress, sharpness, timer]);

  const close = () => {
    if (closing.current) return;
    closing.current = true;
    sharpness.set(0);
    progress.set(withTiming(0, { duration }));
    timer.start(onClose, duration);
  };

  const backdrop = useAnimatedStyle(() => ({ opacity: 0.4 * progress.get() }));
  const moving = useAnimatedStyle(() => {
    const at = progress.get();
    return {
      // The thumbnail disappears under the sharp picture, which may be smaller and leave its edges visible.
      opacity: 1 - sharpness.get(),
      borderRadius: interpolate(at, [0, 1], [width / 2, borderRadius]),
      transform: [
        { translateX: right * at },
        { translateY: down * at },
        { scale: interpolate(at, [0, 1], [1, scale]) },
      ],
    };
  }, [width, borderRadius, right, down, scale]);
  const sharp = useAnimatedStyle(() => ({ opacity: sharpness.get() }));

  if (!show) return null;
  return (
    <SheetWindow onRequestClose={close}>
      <Touchable onPress={close} activeOpacity={1} accessibilityLabel={strings.close} style={styles.page}>
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: colors.BlackBase }, backdrop]} />
        <Animated.View style={[styles.layer, { left, top, width, height }, moving]}>
          <Image
            source={imageUri}
            cachePolicy="memory-disk"
            accessibilityLabel=""
            style={{ width, height }}
          />
        </Animated.View>
        <Animated.View
          style={[
            styles.layer,
            {
              width: side,
              height: side,
              left: (window.width - side) / 2,
              top: (window.height - side) / 2,
              borderRadius: cornerRadius,
            },
            sharp,
          ]}
        >
          <Image
            source={imageUri}
            cachePolicy="memory-disk"
            accessibilityLabel=""
            contentFit={contentFitOf(resizeMode)}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </Touchable>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  // The viewer fills the window, so a browser's focus ring would frame everything.
  page: { ...StyleSheet.absoluteFill, outlineWidth: 0 },
  layer: { position: 'absolute', overflow: 'hidden' },
});

export default ImageModal;
