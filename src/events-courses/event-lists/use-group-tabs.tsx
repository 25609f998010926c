import { type ComponentProps } from 'react';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/server/account';
import { EventsList } from './EventsList';

/** The two lists of support groups, on their own screen as on the home. A guest finds all groups in both. */
export function useGroupTabs(
  place: Pick<ComponentProps<typeof EventsList>, 'bottomRoom' | 'sayOffline'> = {},
) {
  const isGuest = useNoLoginUser();
  return [
    {
      name: 'monitoring-events',
      title: strings.allGroups,
      list: <EventsList tabOrder={1} mine={false} showsUsage {...place} />,
    },
    {
      name: 'my-monitoring-events',
      title: strings.myGroups,
      list: <EventsList tabOrder={4} mine={!isGuest} showsUsage {...place} />,
    },
  ];
}
