import { localText } from '@/server/app-types';
import { type ConsultantRecord } from './consultant-record';
import { getCategory } from './nearest-slot';
import { pictureAddress } from './picture-address';

/** What every card shows of a consultant in the same way, whichever list it stands in. */
export function cardFields(consultant: ConsultantRecord, isArabic: boolean) {
  const [badge] = consultant.badge;
  return {
    speciality: getCategory(consultant.speciality, isArabic),
    showNotify: !consultant.nearestIdleTime || consultant.allowOnlyOldPatientsBooking,
    profile_image: pictureAddress(consultant.profile_image),
    showStory: false,
    showBadge: Boolean(badge),
    badge: badge
      ? { backgroundColor: badge.background_color, color: badge.font_color, text: localText(badge.name) }
      : null,
  };
}
