import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useRtl } from '@/foundation/language';

type Props = {
  /** What the badge says, for screen readers. */
  name: string;
  above: number;
  past: number;
  edge: 'start' | 'end';
  size: number;
  children: ReactNode;
};

/** Centres a badge on a corner of the icon that contains it. */
export function BadgePlace({ name, above, past, edge, size, children }: Props) {
  const onRight = useRtl() === (edge === 'start');
  return (
    <View
      role="img"
      aria-label={name}
      pointerEvents="none"
      style={{
        position: 'absolute',
        top: -above,
        [onRight ? 'right' : 'left']: -past,
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      {children}
    </View>
  );
}
