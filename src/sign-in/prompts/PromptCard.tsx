import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { corner, down } from '@/foundation/look';
import { heightForReAnimated, maxScreenWidth } from '@/foundation/sizing';
import { useLiveWindow } from '@/platform/window';
import { Backdrop } from '@/ui-kit/sheets/Backdrop';
import { useDialog } from '@/ui-kit/sheets/use-dialog';

const coming = { duration: 400 };

interface PromptCardProps {
  show: boolean;
  onClose: () => void;
  onGone: () => void;
  children: ReactNode;
}

/** A card that fades in from below; a swipe down or a tap beside it puts it away. */
export function PromptCard({ show, onClose, onGone, children }: PromptCardProps) {
  const window = useLiveWindow();
  const place = { width: Math.min(window.width - 32, maxScreenWidth), marginTop: 0.4 * window.height };
  const layer = useRef<View>(null);
  useDialog(layer);

  const presence = useSharedValue(0);
  const pulled = useSharedValue(0);
  useEffect(() => {
    const finish = (isFinished?: boolean) => {
      'worklet';
      if (isFinished && !show) scheduleOnRN(onGone);
    };
    presence.set(withTiming(show ? 1 : 0, coming, finish));
    // oxlint-disable-next-line react/exhaustive-deps -- what to do at the end is no reason to move
  }, [show, presence]);

  const swipe = Gesture.Pan()
    .activeOffsetY(10)
    .onUpdate(({ translationY }) => pulled.set(Math.max(0, translationY)))
    .onEnd(({ translationY, velocityY }) => {
      if (translationY + velocityY * 0.2 > heightForReAnimated(100)) scheduleOnRN(onClose);
      else pulled.set(withTiming(0));
    });

  const faded = useAnimatedStyle(() => ({ opacity: presence.get() }));
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateY: pulled.get() + (1 - presence.get()) * 120 }],
  }));
  return (
    <View ref={layer} style={styles.layer}>
      <GestureHandlerRootView style={styles.layer}>
        <Animated.View style={[styles.layer, faded]}>
          <Backdrop onPress={onClose}>
            <View style={styles.shade} />
          </Backdrop>
          <GestureDetector gesture={swipe} touchAction="none">
            <Animated.View accessibilityViewIsModal style={[styles.card, place, moved]}>
              {children}
            </Animated.View>
          </GestureDetector>
        </Animated.View>
      </GestureHandlerRootView>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  shade: { flex: 1, backgroundColor: 'rgba(10, 19, 38, 0.4)' },
  card: {
    alignSelf: 'center',
    padding: 16,
    paddingTop: down.far,
    paddingBottom: down.apart,
    borderRadius: corner.sheet,
    backgroundColor: 'white',
  },
});
