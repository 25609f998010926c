import Svg, { Path } from 'react-native-svg';

export const CloseMark = () => (
  <Svg width={14} height={14} viewBox="0 0 14 14" aria-hidden>
    <Path d="M2 2 L12 12 M12 2 L2 12" stroke="#7B8292" strokeWidth={1.8} strokeLinecap="round" />
  </Svg>
);
