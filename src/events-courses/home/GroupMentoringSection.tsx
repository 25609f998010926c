import { useNoLoginUser } from '@/server/account';
import { type HomeSectionProps } from '@/shared/home-section';
import { ListTabs } from '@/shared/list-tabs/ListTabs';
import { EventsList } from '../event-lists/EventsList';
import { useGroupTabs } from '../event-lists/use-group-tabs';

/** Support groups on the home. A guest has no groups, and needs no tabs. */
export default function GroupMentoringSection(place: HomeSectionProps) {
  const tabs = useGroupTabs(place);
  if (useNoLoginUser()) return <EventsList tabOrder={4} mine={false} {...place} />;
  return <ListTabs tabs={tabs} bottomRoom={place.bottomRoom} />;
}
