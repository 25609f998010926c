import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { HalvioPlusCount } from '@/membership/usage';
import { type EventRecord, type EventType, useGetEventsHook } from '@/server/events';
import { useHalvioPlusSubscription } from '@/server/membership';
import { extendResult } from '@/server/query';
import { EventItem } from '@/shared/event-card/EventItem';
import { LoadingCards } from '@/shared/event-card/EventItemShimmer';
import { type EventTab } from '@/shared/event-card/tab-order';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { TABS_ROOM } from '@/shared/list-tabs/ListTabs';

const eventTypes: Record<EventTab, EventType> = {
  1: 'groupMonitoring',
  2: 'recorded',
  3: 'live',
  4: 'groupMonitoring',
};

interface EventsListProps {
  tabOrder: EventTab;
  /** Only those that the patient has joined. Left out where there is no choice between them and all. */
  mine?: boolean;
  /** Says how much the membership has paid for. */
  showsUsage?: boolean;
  /** How much a card covers at the lower edge, in points of the device. */
  bottomRoom?: number;
  /** Called when the patient pulls the list down without a connection. */
  sayOffline?: () => void;
}

/** Events or support groups of one tab. */
export function EventsList({ tabOrder, mine, showsUsage, bottomRoom, sayOffline }: EventsListProps) {
  const events = useGetEventsHook(eventTypes[tabOrder], mine);
  const { isHalvioPlusSubscribed, refetch: readUsage } = useHalvioPlusSubscription(showsUsage);
  const refresh = async () => {
    if (!store.getState().network.isConnected) return sayOffline?.();
    await events.refresh();
    if (isHalvioPlusSubscribed) await readUsage();
  };
  return (
    <PagedList
      pages={extendResult(events, { refresh })}
      renderItem={({ item }: { item: EventRecord }) => (
        <EventItem item={item} tabOrder={tabOrder} noFavoriteButton />
      )}
      inColumns
      hideIndicator
      room={TABS_ROOM}
      endingStyle={bottomRoom === undefined ? undefined : { paddingBottom: bottomRoom }}
      placeholder={<LoadingCards />}
      empty={<ListNote icon={emptyIcon} title={strings.noEventsInTab[tabOrder]} />}
      ListHeaderComponent={
        showsUsage && isHalvioPlusSubscribed ? (
          <View style={styles.usage}>
            <HalvioPlusCount />
          </View>
        ) : null
      }
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge },
  usage: { paddingTop: down.edge },
});
