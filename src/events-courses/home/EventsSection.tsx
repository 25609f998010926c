import { strings } from '@/foundation/strings';
import { type HomeSectionProps } from '@/shared/home-section';
import { ListTabs } from '@/shared/list-tabs/ListTabs';
import { EventsList } from '../event-lists/EventsList';

/** Recorded and coming events on the home. */
export default function EventsSection(place: HomeSectionProps) {
  return (
    <ListTabs
      bottomRoom={place.bottomRoom}
      tabs={[
        {
          name: 'recorded-events',
          title: strings.recordedMeetings,
          list: <EventsList tabOrder={2} mine={false} {...place} />,
        },
        {
          name: 'upcoming-events',
          title: strings.upComing,
          list: <EventsList tabOrder={3} mine={false} {...place} />,
        },
      ]}
    />
  );
}
