import { type ConsultantCardItem } from '@/consultants/search';
import {
  AdjustEvents,
  AnalyticsLogEvent,
  sessionRecorder,
  SetAnalyticsLogEvent,
  setSegmentTrack,
  webengage,
} from '@/foundation/analytics';

/** The address that opens a consultant from outside the app. */
const linkTo = (id: string) => `halvioapp://ar/consultants/${encodeURIComponent(id)}`;

/** Tells every service which consultant was tapped, with what the card said at that moment. */
export function reportClick(item: ConsultantCardItem, organizationId?: string) {
  const price = organizationId ? item.employeeCost : item.cost;
  setSegmentTrack('Consultant profile Clicked', {
    consultantId: item._id,
    type: item.typeName,
    price,
    organizationId,
  });

  const summary = {
    'Consultant Name': item.displayName,
    'Consultant type': item.typeName,
    Availability: item.nearestIdleTime,
    Cost: price,
    organizationId,
    URL: linkTo(item._id),
    Gender: item.gender,
    'Notify me': item.showNotify,
    'Doctor image': item.profile_image,
    'Specialist type': item.typeName,
    'rating number': item.totalRates,
  };
  const underscored = Object.fromEntries(
    Object.entries(summary).map(([name, value]) => [name.replaceAll(' ', '_'), value]),
  );
  webengage.track('Consultant Clicked', summary);
  sessionRecorder.event('Consultant Clicked', underscored);
  SetAnalyticsLogEvent(AnalyticsLogEvent.consultant_clicked, summary);
  AdjustEvents.Consultant_Clicked(summary);
}
