import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { ListTabsScreen } from '@/shared/list-tabs/ListTabs';
import { EventsList } from './EventsList';

/** Support groups, recorded and coming events. */
export default function EventsScreen() {
  const { tabName } = useRouteParams<'events'>();
  return (
    <ListTabsScreen
      title={strings.events}
      initial={tabName}
      tabs={[
        { name: 'monitoring-events', title: strings.groupMentoring, list: <EventsList tabOrder={1} /> },
        { name: 'recorded-events', title: strings.recordedMeetings, list: <EventsList tabOrder={2} /> },
        { name: 'upcoming-events', title: strings.upComing, list: <EventsList tabOrder={3} /> },
      ]}
    />
  );
}
