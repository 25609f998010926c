import { useLang } from '@/foundation/language';
import { type ConsultantRecord } from '@/server/consultants';
import { useMemberOffer } from '@/server/membership';
import { asCardItem } from './card-item';

/** A few consultants as cards draw them, with the prices of this patient. */
export function useCardItems(consultants: ConsultantRecord[]) {
  const language = useLang();
  const member = useMemberOffer();
  return consultants.map((consultant, indexForAnimation) =>
    asCardItem({ ...consultant, indexForAnimation }, language, member),
  );
}
