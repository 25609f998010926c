import { type InstantPurchase } from '@/checkout/routes';
import { sessionPrice } from '@/shared/price/session-price';
import { type Choice } from './instant-service';

/** Everything that the patient has chosen on the way to an instant session. */
export type InstantChoices = Choice & {
  /** Empty for either, absent where nothing was chosen. */
  gender?: string;
  /** At most three, in the order in which they were chosen. */
  feelings: { id: string; name: string }[];
  detailsText: string;
};

/** Any way in which the consultant can meet the patient. */
const METHODS = ['VIDEO', 'AUDIO', 'CHAT'];

type More = {
  durationId: string | undefined;
  isInstantOfferEligible: boolean;
  isHalvioPlusSubscribed: boolean;
};

/** What checkout is told. The price is the full one: checkout takes the same discounts off. */
export const purchaseOf = (choices: InstantChoices, more: More): InstantPurchase => ({
  isInstant: true,
  duration: choices.duration,
  durationId: more.durationId,
  gender: choices.gender,
  consultantType: choices.consultantType,
  counselingType: choices.counselingType,
  price: sessionPrice(choices.selectedCard?.price ?? 0, choices.duration).toFixed(2),
  sessionMethods: METHODS,
  selectedSubcategories: choices.feelings.map(({ id }) => id),
  detailsText: choices.detailsText,
  tag: choices.selectedCard?.tag,
  instantTestsDiscount: !more.isHalvioPlusSubscribed && more.isInstantOfferEligible,
});
