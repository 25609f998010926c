import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { envConfig } from '@/foundation/env-config';
import { width } from '@/foundation/sizing';
import { type InstantImagesState } from '@/foundation/store/slices/instant-images';
import { clipped } from '@/ui-kit/view/clipped';

interface InstanceRenderImagesProps {
  images: InstantImagesState['images'];
  /** Points of the design canvas. */
  size?: number;
  /** Milliseconds of the change from one picture to the next. */
  duration?: number;
}

const EACH = 2000;

/** Phones only load pictures over https. Only a server for development has addresses without it. */
const secure = (uri: string) =>
  envConfig.SERVER_PATH.startsWith('https') ? uri.replace(/^http:/, 'https:') : uri;

/** The faces of consultants who are online, one after the other. They lie over the neighbouring view. */
export function InstanceRenderImages({ images, size = 160, duration = 700 }: InstanceRenderImagesProps) {
  const [index, setIndex] = useState(0);
  const count = images.length;
  useEffect(() => {
    if (count < 2) return;
    const timer = setInterval(() => setIndex((shown) => (shown + 1) % count), EACH);
    return () => clearInterval(timer);
  }, [count]);
  const side = width(size);
  const shown = images[index] ?? images[0];
  return (
    <View aria-hidden style={[styles.frame, { width: side, height: side, borderRadius: side / 2 }]}>
      {shown ? (
        <Image
          source={secure(shown.uri)}
          accessibilityLabel=""
          cachePolicy="memory-disk"
          contentFit="cover"
          transition={{ duration, effect: 'cross-dissolve' }}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { position: 'absolute', ...clipped } });
