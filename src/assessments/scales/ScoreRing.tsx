import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useColors } from '@/foundation/theme';
import { ProgressRing } from '@/ui-kit/states/ProgressRing';

/** Milliseconds. */
const DURATION = 300;

/** From 0 to 1 in a moment, once it runs. */
function useRise(isRunning: boolean) {
  const isStill = useReducedMotion();
  const [risen, setRisen] = useState(0);
  useEffect(() => {
    if (!isRunning) return undefined;
    let start: number | undefined;
    let frame = requestAnimationFrame(function rise(time) {
      start ??= time;
      const passed = isStill ? 1 : Math.min((time - start) / DURATION, 1);
      setRisen(1 - (1 - passed) ** 2);
      if (passed < 1) frame = requestAnimationFrame(rise);
    });
    return () => cancelAnimationFrame(frame);
  }, [isRunning, isStill]);
  return isRunning ? risen : 0;
}

/** Cut off, not rounded. A tiny bit is added first, because 2.3 * 100 is a little less than 230 in a computer. */
const cut = (value: number, decimals: number) => Math.floor(value * 10 ** decimals + 1e-6) / 10 ** decimals;

interface ScoreRingProps {
  /** Nothing where there is no result: the ring stays empty. */
  total: number | undefined;
  /** The filled share of a whole ring, from `calculateProgress`. */
  share: number;
  color: string;
  /** The colour of what isn't filled. */
  rest?: string;
  /** The diameter and the breadth, in points of the screen. */
  size: number;
  thickness: number;
  /** How many places of the total are shown. */
  decimals?: number;
  /** Until this is true, ring and number stay at 0. */
  isFilling: boolean;
  /** Draws the number, and what stands below it on the foot of the arc. */
  children: (shownTotal: number) => ReactNode;
}

/** A result as half a ring. It fills while the number inside counts up. Its host says in words what it shows. */
export function ScoreRing({ total = 0, share, isFilling, decimals = 0, children, ...ring }: ScoreRingProps) {
  const { Gray03 } = useColors();
  const risen = useRise(isFilling && total > 0);
  return (
    <View aria-hidden style={styles.middle}>
      <ProgressRing
        isHalf
        hasRoundEnds
        size={ring.size}
        thickness={ring.thickness}
        rest={ring.rest ?? Gray03}
        arcs={[{ share: Math.min(share, 0.5) * risen, color: ring.color }]}
      >
        {children(cut(total * risen, decimals))}
      </ProgressRing>
    </View>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center' } });
