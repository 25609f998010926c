import { useState } from 'react';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { useFirebaseListener } from '@/server/realtime';
import { BadgePlace } from '@/ui-kit/icons/BadgePlace';
import { CountBubble } from '@/ui-kit/icons/CountBubble';
import { PulsingHalo } from './PulsingHalo';
import { sumCounts } from './sum-counts';

/** How many chat messages wait for the patient, over all appointments. */
export function UnSeenMessages() {
  const userId = useUserId();
  const [count, setCount] = useState(0);
  useFirebaseListener(
    () => (userId ? onValue(`PatientChatCount/${userId}`, (node) => setCount(sumCounts(node))) : undefined),
    [userId],
  );
  if (!userId || count === 0) return null;
  return (
    <BadgePlace
      name={`${strings.unreadMessages}: ${count}`}
      above={height(11)}
      past={width(11)}
      edge="end"
      size={height(30)}
    >
      <PulsingHalo size={30} hole={12} />
      <CountBubble count={count} />
    </BadgePlace>
  );
}
