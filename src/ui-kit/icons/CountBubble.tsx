import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';

interface CountBubbleProps {
  count: number;
  /** The highest number that is shown. */
  limit?: number;
  /** Shown for higher numbers. */
  many?: string;
}

/** The number of things that wait, in white on red. Each new number appears with an animation. */
export function CountBubble({ count, limit = 99, many = `+${limit}` }: CountBubbleProps) {
  const { RedBase, WhiteBase } = useColors();
  const isMany = count > limit;
  return (
    <Animated.View
      key={count}
      entering={ZoomIn.springify()}
      exiting={ZoomOut}
      style={{
        // As its letters do, it follows the width: on a low phone they would be cut.
        minWidth: width(16),
        height: width(16),
        borderRadius: width(8),
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: RedBase,
      }}
    >
      <AppText size={isMany && limit > 9 ? 8 : 10} style={{ color: WhiteBase, fontWeight: '500' }}>
        {isMany ? many : String(count)}
      </AppText>
    </Animated.View>
  );
}
