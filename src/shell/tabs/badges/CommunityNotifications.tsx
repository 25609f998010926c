import { useState } from 'react';
import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { useIsInFront } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { onValue } from '@/platform/realtime';
import { useFirebaseListener } from '@/server/realtime';
import { BadgePlace } from '@/ui-kit/icons/BadgePlace';
import { PulsingHalo } from './PulsingHalo';
import { sumCounts } from './sum-counts';

export function CommunityNotifications() {
  const colors = useColors();
  const isFocused = useIsInFront();
  const { communityUserId } = useCommunitySelector();
  const [count, setCount] = useState(0);
  useFirebaseListener(
    () =>
      communityUserId && isFocused
        ? onValue(`communityNotifications/${communityUserId}`, (node) => setCount(sumCounts(node)))
        : undefined,
    [communityUserId, isFocused],
  );
  if (!communityUserId || count === 0) return null;
  return (
    <BadgePlace
      name={`${strings.newNotifications}: ${count}`}
      above={height(6)}
      past={width(11)}
      edge="end"
      size={height(20)}
    >
      <PulsingHalo size={20} hole={10} />
      <Animated.View
        key={count}
        entering={ZoomIn.springify()}
        exiting={ZoomOut}
        style={{
          width: height(6),
          height: height(6),
          borderRadius: height(3),
          backgroundColor: colors.RedBase,
        }}
      />
    </BadgePlace>
  );
}
