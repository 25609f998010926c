import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useCommunityNotificationCount } from '@/server/community';
import { BadgePlace } from '@/ui-kit/icons/BadgePlace';
import { CountBubble } from '@/ui-kit/icons/CountBubble';

/** How much is new for the patient in the community, on the upper corner of what it stands in. */
export const NotificationBadge = () => <UnreadBadge count={useCommunityNotificationCount()} />;

/** The same, where the number is known already. */
export function UnreadBadge({ count }: { count: number }) {
  if (count === 0) return null;
  return (
    <BadgePlace
      name={`${strings.newNotifications}: ${count}`}
      above={width(6)}
      past={width(6)}
      edge="start"
      size={width(20)}
    >
      <CountBubble count={count} limit={9} />
    </BadgePlace>
  );
}
