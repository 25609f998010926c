import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { Circle, Path, Svg } from 'react-native-svg';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';

interface InstanceSvgProps {
  /** It turns as long as this is set. */
  showContent: boolean;
  /** Points of the design canvas. */
  size?: number;
  strokeWidth?: number;
}

/** The bright part, in pieces that are each fainter than the last. A hidden screen would lose a gradient. */
const TAIL = 18;
const STEP = 10;

const pointAt = (degrees: number, radius: number, centre: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${centre + radius * Math.cos(angle)} ${centre + radius * Math.sin(angle)}`;
};

/** The ring that turns while a consultant is being found. `InstanceRenderImages` lies in it. */
export function InstanceSvg({ showContent, size = 198, strokeWidth = 4 }: InstanceSvgProps) {
  const still = useReducedMotion();
  const { BlueBase, Blue03 } = useColors();
  const side = width(size);
  const centre = side / 2;
  const radius = centre - strokeWidth;
  return (
    <Animated.View aria-hidden style={[{ width: side, height: side }, showContent && !still && turning.ring]}>
      <Svg width={side} height={side}>
        <Circle cx={centre} cy={centre} r={radius} fill="none" stroke={Blue03} strokeWidth={strokeWidth} />
        {Array.from({ length: TAIL }, (_, at) => (
          <Path
            key={at}
            d={`M${pointAt(at * STEP, radius, centre)}A${radius} ${radius} 0 0 1 ${pointAt((at + 1) * STEP, radius, centre)}`}
            fill="none"
            stroke={BlueBase}
            strokeOpacity={1 - at / TAIL}
            strokeWidth={strokeWidth}
            strokeLinecap={at ? 'butt' : 'round'}
          />
        ))}
      </Svg>
    </Animated.View>
  );
}

const turning = css.create({
  ring: {
    animationName: css.keyframes({
      from: { transform: [{ rotate: '360deg' }] },
      to: { transform: [{ rotate: '0deg' }] },
    }),
    animationDuration: '2s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});
