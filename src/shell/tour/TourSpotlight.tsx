import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useLiveWindow } from '@/platform/window';
import { type TourStep } from '@/shared/tour/tour';
import { useCountedWindow } from '@/ui-kit/sheets/open-windows';
import { TourGuideToolTip } from './TourGuideToolTip';

type Frame = { x: number; y: number; width: number; height: number };

/** Everything but the highlighted step lies in the dark and takes no touches. */
function Shade({ frame, screen }: { frame: Frame; screen: { width: number; height: number } }) {
  const reach = Math.max(screen.width, screen.height);
  return (
    <>
      <View style={[styles.block, { height: frame.y }]} />
      <View style={[styles.block, { top: frame.y + frame.height, bottom: 0 }]} />
      <View style={[styles.block, { top: frame.y, height: frame.height, width: frame.x }]} />
      <View
        style={[
          styles.block,
          { top: frame.y, height: frame.height, left: frame.x + frame.width, width: undefined, right: 0 },
        ]}
      />
      <View
        pointerEvents="none"
        style={{
          position: 'absolute',
          left: frame.x - reach,
          top: frame.y - reach,
          width: frame.width + 2 * reach,
          height: frame.height + 2 * reach,
          borderWidth: reach,
          borderRadius: reach + 16,
          borderColor: 'rgba(10, 19, 38, 0.6)',
        }}
      />
    </>
  );
}

/** A stop that was out of sight has arrived by then. */
const SCROLLING = 100;

export function TourSpotlight({ steps, onStop }: { steps: TourStep[]; onStop: () => void }) {
  // Nothing else opens by itself meanwhile.
  useCountedWindow();
  const screen = useLiveWindow();
  const [index, setIndex] = useState(0);
  const [frame, setFrame] = useState<Frame>();
  const step = steps[index];

  useEffect(() => {
    step?.reveal();
    const timer = setTimeout(
      () => step?.element.measureInWindow((x, y, width, height) => setFrame({ x, y, width, height })),
      SCROLLING,
    );
    return () => clearTimeout(timer);
  }, [step, screen.width, screen.height]);

  if (!step || !frame) return null;
  const isInLowerHalf = frame.y + frame.height / 2 > screen.height / 2;
  return (
    <Animated.View entering={FadeIn} style={[StyleSheet.absoluteFill, styles.layer]}>
      <Shade frame={frame} screen={screen} />
      <View
        style={[
          styles.tooltip,
          isInLowerHalf ? { bottom: screen.height - frame.y } : { top: frame.y + frame.height },
        ]}
      >
        <TourGuideToolTip
          isFirstStep={index === 0}
          isLastStep={index === steps.length - 1}
          currentStep={step}
          handleNext={() => setIndex(index + 1)}
          handlePrev={() => setIndex(index - 1)}
          handleStop={onStop}
        />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { zIndex: 20, overflow: 'hidden' },
  block: { position: 'absolute', left: 0, width: '100%' },
  tooltip: { position: 'absolute', left: 0, right: 0, alignItems: 'center', paddingVertical: 12 },
});
