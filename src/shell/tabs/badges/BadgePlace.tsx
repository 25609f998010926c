import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useRtl } from '@/foundation/language';

type Props = { above: number; past: number; edge: 'start' | 'end'; size: number; children: ReactNode };

/** Centres a badge on a corner of the icon that contains it. */
export function BadgePlace({ above, past, edge, size, children }: Props) {
  const onRight = useRtl() === (edge === 'start');
  return (
    <View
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
