import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { report } from '@/foundation/analytics';
import { programEvents } from '@/foundation/analytics/events/programs';
import { useAfter, useTimer } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, down, TOUCH } from '@/foundation/look';
import { heightForReAnimated, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { Video } from '@/platform/video';
import { useLiveWindow } from '@/platform/window';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg } from '@/ui-kit/icons/arrows';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';
import { useSheetInFront } from '@/ui-kit/sheets/window-context';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ShowVideoProgramCardProps {
  /** The whole address. */
  videoUri: string;
  show: boolean;
  visible: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
}

/** The film about a program, on the whole screen. */
export function ShowVideoProgramCard({ visible, ...film }: ShowVideoProgramCardProps) {
  if (!visible) return null;
  return (
    <SheetWindow onRequestClose={film.onClose} name={strings.playVideo}>
      <FilmWindow {...film} />
    </SheetWindow>
  );
}

const CLOSING = 200;

function FilmWindow(props: Omit<ShowVideoProgramCardProps, 'visible'>) {
  const { show, onCloseAnimationFinished } = props;
  useAfter(show ? undefined : CLOSING, onCloseAnimationFinished);
  return show ? <Film {...props} /> : null;
}

/** Points of the design. The sheet follows a finger at half its pace, but never further than this. */
const LOWEST = 150;
/** Milliseconds for which the film stands still before the sheet closes. */
const LAST_PICTURE = 400;

function Film({ videoUri, show, onClose }: Omit<ShowVideoProgramCardProps, 'visible'>) {
  const rtl = useRtl();
  const { top, bottom } = useCustomInsets();
  const { height } = useLiveWindow();
  const [state, setState] = useState<'loading' | 'playing' | 'failed' | 'closing'>('loading');
  const timer = useTimer();
  const entered = useSharedValue(0);
  const lowered = useSharedValue(0);
  useEffect(() => entered.set(withTiming(1)), [entered]);

  // Nobody could stop the film from a chat or a call that opens over it, and after the call it would begin again.
  const isInFront = useSheetInFront();
  const end = useEffectEvent(onClose);
  useEffect(() => {
    if (!isInFront) end();
  }, [isInFront]);

  const slideOut = () => {
    setState('closing');
    lowered.set(
      withTiming(height + top, { easing: Easing.linear }, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(onClose);
      }),
    );
  };
  useBackKey(show, slideOut);

  const drag = Gesture.Pan()
    .activeOffsetY([-10, 10])
    .onUpdate(({ translationY }) => {
      lowered.set(Math.min(Math.max(translationY / 2, 0), heightForReAnimated(LOWEST)));
    })
    .onEnd(() => {
      if (lowered.get() > heightForReAnimated(LOWEST / 2)) scheduleOnRN(slideOut);
      else lowered.set(withSpring(0));
    });

  const backdrop = useAnimatedStyle(() => {
    const lowest = heightForReAnimated(LOWEST);
    const seen = interpolate(lowered.get(), [0, lowest, height], [1, 0.5, 0], Extrapolation.CLAMP);
    return { opacity: entered.get() < 1 ? entered.get() : seen };
  }, [height]);
  const sheet = useAnimatedStyle(() => ({
    opacity: entered.get(),
    transform: [{ translateY: lowered.get() }, { scale: 0.5 + entered.get() / 2 }],
  }));

  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <Animated.View style={[styles.black, backdrop]} />
      <GestureDetector gesture={drag}>
        <Animated.View style={[styles.black, { paddingTop: top, paddingBottom: bottom }, sheet]}>
          <Video
            uri={videoUri}
            isPlaying={state === 'loading' || state === 'playing'}
            hasControls
            fit="contain"
            style={styles.film}
            onLoad={() => {
              setState('playing');
              report(programEvents.videoStarted);
            }}
            onEnd={() => {
              report(programEvents.videoEnded);
              timer.start(onClose, LAST_PICTURE);
            }}
            onFail={() => setState('failed')}
          />
          {state === 'loading' ? (
            <View pointerEvents="none" style={styles.waiting}>
              <AppSpinner variant="WhiteBase" />
            </View>
          ) : null}
          <Touchable
            aria-label={strings.close}
            onPress={slideOut}
            style={[
              styles.close,
              { top: top + down.edge },
              rtl ? { right: across.edge } : { left: across.edge },
            ]}
          >
            <AppIcon icon={DownArrowSvg} size={24} variant="WhiteBase" variantType="stroke" />
          </Touchable>
        </Animated.View>
      </GestureDetector>
      <AppErrorModal show={state === 'failed'} message={strings.errorWhenLoadingVideo} onClose={slideOut} />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  black: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  film: { flex: 1 },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  close: {
    position: 'absolute',
    width: TOUCH,
    height: TOUCH,
    borderRadius: TOUCH / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(10, 19, 38, 0.56)',
    outlineColor: 'white',
  },
});
