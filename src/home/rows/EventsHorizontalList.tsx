import { View } from 'react-native';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRtl } from '@/foundation/language';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { meridiem } from '@/foundation/store/format-appointment';
import { strings } from '@/foundation/strings';
import { formatDate, readDate } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { type EventRecord, useGetEventsHook } from '@/server/events';
import { eventPicture } from '@/shared/event-card/event-picture';
import { Amount } from '@/shared/price/Amount';
import { AppText } from '@/ui-kit/text/AppText';
import { HomeRow } from './HomeRow';
import { ComingCards, PictureCard, SeeMoreCard } from '@/shared/PictureCard';
import { shownInRow } from './shown-in-row';

/** The next support groups. Nothing where there are none. */
export function EventsHorizontalList() {
  const navigation = useRootNavigation();
  const { cards, hasMore, isComing } = shownInRow(useGetEventsHook('groupMonitoring'));
  if (!cards.length && !isComing) return null;
  const openFromHead = () => {
    report(homeEvents.serviceOpened, { type: 'Support group' });
    navigation.navigate('events', { tabName: 'monitoring-events' });
  };
  return (
    <HomeRow title={strings.groupTherapySessions} onSeeAll={hasMore ? openFromHead : undefined}>
      {isComing ? <ComingCards size="event" /> : null}
      {cards.map((event) => (
        <EventCard key={event._id} event={event} />
      ))}
      {hasMore ? <SeeMoreCard size="event" onPress={() => navigation.navigate('events')} /> : null}
    </HomeRow>
  );
}

/** "05 Jan 2027 | 02:30 PM", or as much of it as is set. */
export function startLabel({ eventDate, eventTime }: EventRecord, rtl: boolean) {
  const day = readDate(eventDate.startDate || null);
  if (!day.isValid()) return '';
  const start = readDate(`${eventDate.startDate} ${eventTime.startTime}`);
  const time = eventTime.startTime && ` | ${start.format('hh:mm')} ${meridiem(start, rtl)}`;
  return formatDate(day, 'DD MMM YYYY') + time;
}

function EventCard({ event }: { event: EventRecord }) {
  const navigation = useRootNavigation();
  const start = startLabel(event, useRtl());
  const open = () => {
    report(homeEvents.serviceOpened, { type: 'Support group' });
    navigation.navigate('mettingdetails', { eventId: event._id, eventType: 1 });
  };
  return (
    <PictureCard
      size="event"
      image={eventPicture(event.image)}
      blurhash={event.image_hash.replace(/^.*assets\//, '')}
      onPress={open}
      foot={<Price cost={event.cost} />}
    >
      <AppText look="title" variant="WhiteBase" numberOfLines={3}>
        {localText(event.titleV2)}
      </AppText>
      {start ? (
        <AppText look="body" variant="WhiteBase">
          {start}
        </AppText>
      ) : null}
    </PictureCard>
  );
}

const Price = ({ cost }: { cost: number }) => (
  <View>
    <AppText look="note" variant="Gray01">
      {strings.price2}
    </AppText>
    {cost ? (
      <Amount variant="WhiteBase">{cost}</Amount>
    ) : (
      <AppText look="body" strong variant="WhiteBase">
        {strings.free2}
      </AppText>
    )}
  </View>
);
