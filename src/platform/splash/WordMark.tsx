import Svg, { Circle, Path } from 'react-native-svg';

/** The name in one soft line; the dot of the i is a small sun. */
export function WordMark({ width }: { width: number }) {
  const line = {
    stroke: '#486DF6',
    strokeWidth: 9,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
    fill: 'none',
  } as const;
  return (
    <Svg width={width} height={width * 0.34} viewBox="0 0 258 88" role="img" aria-label="Halvio">
      <Path {...line} d="M8 14 V78 M8 48 H46 M46 14 V78" />
      <Circle {...line} cx={84} cy={57} r={21} />
      <Path {...line} d="M105 36 V78" />
      <Path {...line} d="M125 10 V78" />
      <Path {...line} d="M142 37 L159 77 L176 37" />
      <Path {...line} d="M193 38 V78" />
      <Circle cx={193} cy={17} r={7} fill="#FFB36B" />
      <Circle {...line} cx={228} cy={57} r={21} />
    </Svg>
  );
}
