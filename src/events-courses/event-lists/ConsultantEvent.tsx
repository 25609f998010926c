import { StyleSheet } from 'react-native';
import { across } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { type EventRecord, useConsultantProfileEvent } from '@/server/events';
import { EventItem } from '@/shared/event-card/EventItem';
import { LoadingCards } from '@/shared/event-card/EventItemShimmer';
import { tabOrderOf } from '@/shared/event-card/tab-order';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';

/** The events and support groups of a consultant. */
export default function ConsultantEvent() {
  const { consultantId, consultantName = '' } = useRouteParams<'consultant-events'>();
  return (
    <AppScreenContainer>
      <AppHeader title={strings.consultantEvents(consultantName)} />
      <PagedList
        pages={useConsultantProfileEvent({ consultantId })}
        renderItem={drawEvent}
        placeholder={<LoadingCards />}
        inColumns
        hideIndicator
        contentContainerStyle={styles.list}
      />
    </AppScreenContainer>
  );
}

const drawEvent = ({ item }: { item: EventRecord }) => <EventItem item={item} tabOrder={tabOrderOf(item)} />;

const styles = StyleSheet.create({ list: { paddingHorizontal: across.edge } });
