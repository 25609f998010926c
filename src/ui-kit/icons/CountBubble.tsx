import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { height } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';

/** How many things wait, in white on red. It comes anew with each other number. `many` stands for more than 99. */
export function CountBubble({ count, many = '+99' }: { count: number; many?: string }) {
  const { RedBase, WhiteBase } = useColors();
  const isMany = count > 99;
  return (
    <Animated.View
      key={count}
      entering={ZoomIn.springify()}
      exiting={ZoomOut}
      style={{
        minWidth: height(16),
        height: height(16),
        borderRadius: height(8),
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: RedBase,
      }}
    >
      <AppText size={isMany ? 8 : 10} style={{ color: WhiteBase, fontWeight: '500' }}>
        {isMany ? many : String(count)}
      </AppText>
    </Animated.View>
  );
}
