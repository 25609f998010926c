import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useAfter } from '@/foundation/here';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { useCountedWindow } from '@/foundation/navigation/open-windows';
import { maxScreenWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useLiveWindow } from '@/platform/window';
import { type TourStep } from '@/shared/tour/tour';
import { useDialog } from '@/ui-kit/sheets/use-dialog';
import { AppText } from '@/ui-kit/text/AppText';
import { Spoken } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

type Frame = { x: number; y: number; width: number; height: number };

/** The space between a stop and the dark around it. */
const MARGIN = 10;

interface ShadeProps {
  frame: Frame;
  corner: number;
  screen: { width: number; height: number };
}

/** Darkens everything except the highlighted stop. */
function Shade({ frame, corner, screen }: ShadeProps) {
  // The border darkens the screen. Its outer corners are round too, so they have to lie outside the screen.
  const reach = Math.hypot(screen.width, screen.height);
  return (
    <View
      style={{
        position: 'absolute',
        left: frame.x - reach,
        top: frame.y - reach,
        width: frame.width + 2 * reach,
        height: frame.height + 2 * reach,
        borderWidth: reach,
        borderRadius: reach + corner,
        borderColor: 'rgba(10, 19, 38, 0.6)',
      }}
    />
  );
}

/** Covers everything else, so that it can't be pressed. */
function Layer({ children }: { children: ReactNode }) {
  const layer = useRef<View>(null);
  useDialog(layer);
  return (
    <Animated.View ref={layer} entering={FadeIn} style={[StyleSheet.absoluteFill, styles.layer]}>
      {children}
    </Animated.View>
  );
}

/** Milliseconds. A stop that was out of sight has been scrolled into view by then. */
const SCROLLING = 100;

export function TourSpotlight({ steps, onStop }: { steps: TourStep[]; onStop: () => void }) {
  // While the tour runs, nothing else opens by itself.
  useCountedWindow();
  const screen = useLiveWindow();
  const [index, setIndex] = useState(0);
  const [frame, setFrame] = useState<Frame>();
  const step = steps[index];

  const measure = () =>
    step?.element.measureInWindow((x, y, width, height) =>
      setFrame({ x: x - MARGIN, y: y - MARGIN, width: width + 2 * MARGIN, height: height + 2 * MARGIN }),
    );
  useEffect(() => step?.reveal(), [step, screen.width, screen.height]);
  useAfter(SCROLLING, measure, [step, screen.width, screen.height]);

  if (!step || !frame) return null;
  const isInLowerHalf = frame.y + frame.height / 2 > screen.height / 2;
  return (
    <Layer>
      <Shade frame={frame} corner={step.corner} screen={screen} />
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
    </Layer>
  );
}

type Props = {
  isFirstStep: boolean;
  isLastStep: boolean;
  currentStep: { text: string };
  handleNext: () => void;
  handlePrev: () => void;
  handleStop: () => void;
};

function TourButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Touchable activeOpacity={0.7} onPress={onPress}>
      <VariantView variant="BlueBase" style={styles.button}>
        <AppText look="note" strong variant="WhiteBase">
          {text}
        </AppText>
      </VariantView>
    </Touchable>
  );
}

function TourGuideToolTip(props: Props) {
  const { isFirstStep, isLastStep, currentStep, handleNext, handlePrev, handleStop } = props;
  return (
    <VariantView accessibilityViewIsModal variant="WhiteBase" style={styles.card}>
      <AppText look="text" textAlign="center">
        {currentStep.text}
      </AppText>
      <Spoken text={currentStep.text} />
      <Row alignItems="center" justifyContent="center" style={styles.buttons}>
        {isFirstStep ? null : <TourButton text={strings.previous} onPress={handlePrev} />}
        {isLastStep ? (
          <TourButton text={strings.finish} onPress={handleStop} />
        ) : (
          <TourButton text={strings.next} onPress={handleNext} />
        )}
      </Row>
      {isLastStep ? null : (
        <View style={styles.skip}>
          <Touchable activeOpacity={0.7} onPress={handleStop} style={styles.plain}>
            <AppText look="note" variant="GrayBase">
              {strings.skip}
            </AppText>
          </Touchable>
        </View>
      )}
    </VariantView>
  );
}

const styles = StyleSheet.create({
  layer: { zIndex: 20, overflow: 'hidden' },
  tooltip: { position: 'absolute', left: 0, right: 0, alignItems: 'center', paddingVertical: 12 },
  card: {
    width: '90%',
    maxWidth: maxScreenWidth,
    padding: across.edge,
    gap: down.edge,
    borderRadius: corner.sheet,
  },
  buttons: { gap: across.near },
  button: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: across.apart,
    borderRadius: corner.round,
  },
  // Stands beside the buttons.
  skip: { position: 'absolute', right: across.edge, bottom: down.edge },
  plain: { minHeight: TOUCH, justifyContent: 'center' },
});
