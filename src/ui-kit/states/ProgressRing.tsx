import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useRtl } from '@/foundation/language';

interface Arc {
  /** Both are shares of the whole ring. */
  start?: number;
  share: number;
  color: string;
}

interface ProgressRingProps {
  arcs: Arc[];
  /** The diameter, in points of the screen. */
  size: number;
  thickness: number;
  /** The colour of the part that no arc covers. */
  rest?: string;
  hasRoundEnds?: boolean;
  /** Only the upper half, from the side where reading begins. A share of 0.5 fills it. */
  isHalf?: boolean;
  /** Stands in the middle, or on the lower edge of half a ring. Has to say in words what the ring shows. */
  children?: ReactNode;
}

/** Shares of a whole, as arcs. They run clockwise from the top, and the other way in Arabic. */
export function ProgressRing(props: ProgressRingProps) {
  const { arcs, size, thickness, rest, hasRoundEnds = false, isHalf = false, children } = props;
  const mirrored = useRtl() ? [{ scaleX: -1 }] : [];
  const radius = (size - thickness) / 2;
  const length = 2 * Math.PI * radius;
  const background = rest ? [{ share: isHalf ? 0.5 : 1, color: rest }] : [];
  return (
    <View style={[styles.box, { width: size, height: isHalf ? (size + thickness) / 2 : size }]}>
      {/* Without the turn, circles begin on the right. */}
      <View
        aria-hidden
        style={[styles.ring, { transform: [...mirrored, { rotate: isHalf ? '180deg' : '-90deg' }] }]}
      >
        <Svg width={size} height={size}>
          {[...background, ...arcs].map(({ start = 0, share, color }: Arc, at) =>
            share > 0 ? (
              <Circle
                key={at}
                cx={size / 2}
                cy={size / 2}
                r={radius}
                fill="none"
                stroke={color}
                strokeWidth={thickness}
                strokeLinecap={hasRoundEnds ? 'round' : 'butt'}
                strokeDasharray={[Math.min(share, 1) * length, length]}
                strokeDashoffset={-start * length}
              />
            ) : null,
          )}
        </Svg>
      </View>
      <View style={isHalf ? styles.bottom : styles.middle}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  ring: { position: 'absolute', top: 0, left: 0 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  bottom: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
