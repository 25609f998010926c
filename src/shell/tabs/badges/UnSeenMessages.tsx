import { useState } from 'react';
import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { useFirebaseListener } from '@/server/realtime';
import { AppText } from '@/ui-kit/text/AppText';
import { BadgePlace } from './BadgePlace';
import { PulsingHalo } from './PulsingHalo';
import { sumCounts } from './sum-counts';

/** How many chat messages wait for the patient, over all appointments. */
export function UnSeenMessages() {
  const colors = useColors();
  const userId = useUserId();
  const [count, setCount] = useState(0);
  useFirebaseListener(
    () => (userId ? onValue(`PatientChatCount/${userId}`, (node) => setCount(sumCounts(node))) : undefined),
    [userId],
  );
  if (!userId || count === 0) return null;
  const isMany = count > 99;
  return (
    <BadgePlace
      name={`${strings.unreadMessages}: ${count}`}
      above={height(11)}
      past={width(11)}
      edge="end"
      size={height(30)}
    >
      <PulsingHalo size={30} hole={12} />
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
          backgroundColor: colors.RedBase,
        }}
      >
        <AppText size={isMany ? 8 : 10} style={{ color: colors.WhiteBase, fontWeight: '500' }}>
          {isMany ? '+99' : String(count)}
        </AppText>
      </Animated.View>
    </BadgePlace>
  );
}
