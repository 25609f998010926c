import { useConsultantProfileContext } from '@/foundation/contexts';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { useConsultantProfileEvent } from '@/server/events';
import { tabOrderOf } from '@/shared/event-card/tab-order';
import { eventContent } from './content-items';
import { ContentList } from './ContentList';

/** The consultant's events on the profile. */
export function ConsultantProfileEventsListHOC({ consultantId }: { consultantId: string }) {
  const { consultant } = useConsultantProfileContext();
  const { data = [], isLoading, isError } = useConsultantProfileEvent({ consultantId });
  return (
    <ContentList
      title={strings.events}
      data={data.map(eventContent)}
      loading={isLoading && !isError}
      onPress={(_item, at) => {
        const event = data[at]!;
        navigate('mettingdetails', { eventItem: event, eventType: tabOrderOf(event) });
      }}
      seeMoreAction={() =>
        navigate('consultant-events', { consultantId, consultantName: localText(consultant?.nameV2) })
      }
    />
  );
}
