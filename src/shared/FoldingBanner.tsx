import { type ReactNode, useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  SlideInDown,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { across, corner, down, lift, TOUCH } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { UpArrowSvg } from '@/ui-kit/icons/arrows';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Milliseconds. */
const UNFOLDING = 550;

interface FoldingBannerProps {
  /** What the header says, for screen readers. */
  label: string;
  /** Stands at the start of the header: an icon or a face. */
  start: ReactNode;
  title: ReactNode;
  /** Receives how much room the folded banner takes at the bottom of home. */
  treatmentPlanBannerHeight: SharedValue<number>;
  children: (fold: () => void) => ReactNode;
}

/** Something that waits for the patient, folded at the lower edge of home. A tap unfolds it over the page. */
export function FoldingBanner(props: FoldingBannerProps) {
  const { label, start, title, treatmentPlanBannerHeight, children } = props;
  const [isOpen, setIsOpen] = useState(false);
  const still = useReducedMotion();
  const fold = () => setIsOpen(false);
  const reportHeight = ({ nativeEvent }: LayoutChangeEvent) =>
    treatmentPlanBannerHeight.set(nativeEvent.layout.height);
  return (
    <Animated.View entering={still ? undefined : SlideInDown.duration(UNFOLDING)} style={styles.place}>
      <VariantView variant="WhiteBase" style={styles.frame}>
        <View onLayout={reportHeight}>
          <Touchable
            activeOpacity={0.8}
            aria-expanded={isOpen}
            aria-label={label}
            onPress={() => setIsOpen(!isOpen)}
          >
            <Row alignItems="center" borderVariant={isOpen ? 'Gray03' : 'WhiteBase'} style={styles.header}>
              {start}
              <View style={styles.texts}>{title}</View>
              <Arrow isOpen={isOpen} />
            </Row>
          </Touchable>
        </View>
        <Unfolding isOpen={isOpen}>{children(fold)}</Unfolding>
      </VariantView>
    </Animated.View>
  );
}

export function Arrow({ isOpen }: { isOpen: boolean }) {
  const turn = useAnimatedStyle(
    () => ({ transform: [{ rotate: withTiming(isOpen ? '180deg' : '0deg') }] }),
    [isOpen],
  );
  return (
    <Animated.View style={turn}>
      <VariantView variant="Gray02" style={styles.disc}>
        <AppIcon icon={UpArrowSvg} size={20} />
      </VariantView>
    </Animated.View>
  );
}

/** Becomes as high as its contents when it opens. They are removed once it has closed. */
function Unfolding({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const [isDrawn, setIsDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setIsDrawn(true);
  const share = useSharedValue(0);
  const whole = useSharedValue(0);
  useEffect(() => {
    share.set(
      withTiming(isOpen ? 1 : 0, { duration: UNFOLDING }, (isDone) => {
        'worklet';
        if (isDone && !isOpen) scheduleOnRN(setIsDrawn, false);
      }),
    );
    // oxlint-disable-next-line react/exhaustive-deps -- the last one does what the first one did
  }, [isOpen, share]);
  const room = useAnimatedStyle(() => ({ height: whole.get() * share.get(), opacity: share.get() }));
  if (!isDrawn) return null;
  return (
    <Animated.View style={[styles.room, room]}>
      <View
        onLayout={({ nativeEvent }) => whole.set(nativeEvent.layout.height)}
        style={styles.contents}
        aria-label={strings.cardDetails}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  frame: {
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    ...lift.menu,
  },
  header: {
    ...phoneWidth,
    gap: across.near,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    borderBottomWidth: 1,
  },
  texts: { flex: 1, gap: down.tight },
  disc: {
    width: TOUCH - 8,
    height: TOUCH - 8,
    borderRadius: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
  },
  room: { ...clipped },
  contents: { position: 'absolute', top: 0, left: 0, right: 0 },
});
