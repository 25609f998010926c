import { type LanguageCode } from '@/foundation/strings';
import { asCardItem } from './display';
import { type MemberOffer } from './membership';
import { type ConsultantCardItem, type PagedConsultant } from './search-types';

type Finished = { madeFor: string; item: ConsultantCardItem };

const finished = new WeakMap<PagedConsultant, Finished>();

/** Every new page joins the list anew; the rows that are there already keep the item that they were made with. */
function finishedItem(consultant: PagedConsultant, language: LanguageCode, member: MemberOffer) {
  const madeFor = `${language} ${member.amount} ${member.hasFreeSession}`;
  const known = finished.get(consultant);
  if (known?.madeFor === madeFor) return known.item;
  const item = asCardItem(consultant, language, member);
  finished.set(consultant, { madeFor, item });
  return item;
}

/**
 * The rows of a list. While somebody pages, the order on the server moves on, and a consultant can come twice: the
 * first place and the last record count.
 */
export function finishItems(consultants: PagedConsultant[], language: LanguageCode, member: MemberOffer) {
  const byId = new Map(consultants.map((consultant) => [consultant._id, consultant]));
  return [...byId.values()].map((consultant) => finishedItem(consultant, language, member));
}
