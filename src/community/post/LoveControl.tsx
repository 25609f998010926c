import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { across } from '@/foundation/look';
import { locked, useLocked } from '@/foundation/locked';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { formatCompactNumber } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { changeComments, type CommunityComment } from '@/server/community';
import { writeErrorText } from '@/server/failures';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { emptyLoveIcon, loveIcon } from '@/ui-kit/icons/community';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useCommunityPostDetailsContext } from '../contexts';
import { useMemberStep } from '../member-step';

/** Milliseconds after a press in which further ones mean the same. */
const SAME_PRESS = 300;

interface LoveControlProps {
  /** A comment or a reply. */
  item: CommunityComment;
  /** Where it is kept. */
  list: Parameters<typeof changeComments>[0];
  /** Told what it was before the press. */
  send: (isLoved: boolean) => Promise<unknown>;
}

/** Loves a comment, or no longer. It shows at once, and is taken back when the server refuses. */
export function LoveControl({ item, list, send }: LoveControlProps) {
  const { _id: id, isLoved, lovesCount } = item;
  const { displayNoInternetModal, showProblem } = useCommunityPostDetailsContext();
  const { reported } = useCommunitySelector();
  const isSending = useLocked(`love ${id}`);
  const [bursts, setBursts] = useState(0);
  const lastPress = useRef(0);

  const show = (change: Pick<CommunityComment, 'isLoved' | 'lovesCount'>) =>
    changeComments(list, (all) => all.map((one) => (one._id === id ? { ...one, ...change } : one)));

  const press = useMemberStep(() => {
    const isSame = Date.now() - lastPress.current < SAME_PRESS;
    lastPress.current = Date.now();
    if (isSame || displayNoInternetModal()) return;
    if (!isLoved) setBursts(bursts + 1);
    void locked(`love ${id}`, async () => {
      show({ isLoved: !isLoved, lovesCount: Math.max(0, lovesCount + (isLoved ? -1 : 1)) });
      try {
        await send(isLoved);
      } catch (failure) {
        show({ isLoved, lovesCount });
        showProblem(writeErrorText(failure));
      }
    });
  });

  const words = `${formatCompactNumber(lovesCount)} ${strings.loves(lovesCount)}`;
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isLoved}
      aria-label={words}
      disabled={reported || isSending}
      hitSlop={12}
      onPress={press}
    >
      <Row alignItems="center" style={[styles.control, reported && styles.veiled]}>
        <View>
          <AppIcon icon={isLoved ? loveIcon : emptyLoveIcon} size={20} />
          {bursts ? <LoveBurst key={bursts} /> : null}
        </View>
        <AppText look="note" variant="Black02">
          {words}
        </AppText>
      </Row>
    </Touchable>
  );
}

/** Short rays fly off the heart. */
function LoveBurst() {
  const still = useReducedMotion();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(1));
  }, [progress]);
  if (still) return null;
  return (
    <View style={styles.burst}>
      {Array.from({ length: 8 }, (_, at) => (
        <Ray key={at} angle={`${at * 45}deg`} progress={progress} />
      ))}
    </View>
  );
}

function Ray({ angle, progress }: { angle: string; progress: SharedValue<number> }) {
  const { RedBase } = useColors();
  const moved = useAnimatedStyle(
    () => ({
      opacity: interpolate(progress.get(), [0, 0.1, 0.9, 1], [0, 1, 1, 0]),
      transform: [{ rotate: angle }, { translateY: -12 - 7 * progress.get() }],
    }),
    [angle],
  );
  return <Animated.View style={[styles.ray, { backgroundColor: RedBase }, moved]} />;
}

const styles = StyleSheet.create({
  control: { gap: across.tight },
  veiled: { opacity: 0.3 },
  burst: { position: 'absolute', top: '50%', left: '50%', pointerEvents: 'none' },
  ray: { position: 'absolute', top: -2, left: -1, width: 2, height: 4, borderRadius: 1 },
});
