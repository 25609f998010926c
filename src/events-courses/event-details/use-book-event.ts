import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { openLink, isSafeLink } from '@/platform/links';
import { localText } from '@/server/app-types';
import { subscribeToEvent } from '@/server/checkout';
import { type EventRecord, markEventJoined, readEventAnew, seatsLeft } from '@/server/events';
import { type EventPurchase } from '@/shared/purchase';
import { useJoining } from '../joining/use-joining';
import { hasBegun, startLabel } from './event-times';

export const isGroup = ({ eventType }: EventRecord) => eventType === 'groupMonitoring';

/** What the payment screen and the success screen are told of an event. */
const purchaseOf = (event: EventRecord): EventPurchase['event'] => ({
  id: event.id,
  title: localText(event.titleV2),
  eventType: event.eventType,
  consultants: event.consultants,
  dateLabel: startLabel(event),
  eventDate: event.eventDate,
  eventTime: event.eventTime,
});

/** Why a group can't be joined any more. Other events have no end. */
export function whyClosed(event: EventRecord) {
  if (isGroup(event) && hasBegun(event)) return strings.subscriptionEnded;
  return seatsLeft(event) === 0 ? strings.sorryNoSeatsLeft : undefined;
}

function showJoined(event: EventRecord, isWithPlus: boolean) {
  // A group that meets outside the app begins with its link. The page has it too, should it not open.
  if (isGroup(event) && isSafeLink(event.link)) return void openLink(event.link);
  navigate('booking-success-screen', {
    event: purchaseOf(event),
    price: 0,
    isHalvioPlusSubscribrd: isWithPlus,
    title: strings.joinedSuccessfully,
  });
}

/** Joins an event or a support group. A membership pays for groups only. */
export const useBookEvent = (eventId: string, onFail: (text: string) => void) =>
  useJoining<EventRecord>({
    kind: 'event',
    read: () => readEventAnew(eventId),
    isJoined: ({ isSubscribed }) => isSubscribed,
    closed: whyClosed,
    isFree: ({ cost }) => !cost,
    countOf: (usage, event) => (isGroup(event) ? usage.groupsCount : undefined),
    send: ({ id }) => subscribeToEvent({ eventId: id, paymentMethod: 'halvioWallet' }),
    refresh: ({ id }) => markEventJoined(id),
    onJoined: showJoined,
    checkOut: (event) => navigate('payment-screen', { event: purchaseOf(event), price: event.cost }),
    onFail,
  });
