import { useState } from 'react';
import { useIsInFront } from '@/foundation/navigation/hooks';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { onValue } from '@/platform/realtime';
import { sumCounts, useFirebaseListener } from '@/server/realtime';

/** How many community notifications the patient hasn't seen. It follows the server while the screen is in front. */
export function useCommunityNotificationCount() {
  const isInFront = useIsInFront();
  const { communityUserId } = useCommunitySelector();
  const [count, setCount] = useState(0);
  useFirebaseListener(
    () =>
      communityUserId && isInFront
        ? onValue(`communityNotifications/${communityUserId}`, (node) => setCount(sumCounts(node)))
        : undefined,
    [communityUserId, isInFront],
  );
  return communityUserId ? count : 0;
}
