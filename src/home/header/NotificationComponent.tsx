/*
 * Shows the inbox icon with a count that is kept live from the realtime database. The listener
 * writes the count into state, which feeds both the spoken name and the bubble. Opening the inbox
 * sets the stored count to 0, and the bubble goes when the listener hears of it.
 */
import { useState } from 'react';
import { recordedAs, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useUserId } from '@/foundation/here';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { mergeValue, onValue } from '@/platform/realtime';
import { asNumber, asRecord } from '@/server/app-types';
import { useFirebaseListener, writeAsPatient } from '@/server/realtime';
import { notificationsIcon } from '@/ui-kit/icons';
import { BadgePlace } from '@/ui-kit/icons/BadgePlace';
import { CountBubble } from '@/ui-kit/icons/CountBubble';
import { HeaderIcon } from './HeaderRow';

const SIZE = 16;

/** The way to the inbox, with the number of what is new in it. */
export function NotificationComponent() {
  const navigation = useRootNavigation();
  const userId = useUserId();
  // Starts at 0, which shows no bubble until the first value arrives.
  const [count, setCount] = useState(0);
  // Without a user id this path would end in "undefined", so both the listener and the write check
  // the id first.
  const node = `patient-notifications/${userId}`;
  useFirebaseListener(
    () => (userId ? onValue(node, (value) => setCount(asNumber(asRecord(value).count))) : undefined),
    [userId],
  );

  const openInbox = () => {
    report(homeEvents.notificationsPressed);
    // The inbox doesn't wait for the database; without it the number stays for another time.
    if (userId) writeAsPatient(userId, () => mergeValue(node, { count: 0 })).catch(() => {});
    navigation.navigate('notification');
    report(homeEvents.notificationsOpened);
  };
  // With a count of 3 the English name becomes "Notifications (3)"; with 0 it stays bare.
  const name = strings.notificationInbox;
  return (
    <HeaderIcon
      icon={notificationsIcon}
      name={count > 0 ? `${name} (${count})` : name}
      onPress={openInbox}
      recorded={recordedAs('Book_Service_Clicked')}
    >
      {count > 0 ? (
        <BadgePlace name={String(count)} above={height(6)} past={width(4)} edge="start" size={width(SIZE)}>
          <CountBubble count={count} />
        </BadgePlace>
      ) : null}
    </HeaderIcon>
  );
}
