import { type Palette } from '@/foundation/theme';
import { type AppSettings, type InstantServiceType } from '@/server/account';
import { INSTANT_OFFER, sessionPrice } from '@/shared/price/session-price';
import { type InstantPurchase } from '@/shared/purchase';

/** The services of an instant session, by the tags that the server and checkout know. */
export const NewTag = {
  Psychological_Consultation: 'Psychological_Consultation',
  generalPhysician: 'generalPhysician',
  'PSYCHOLOGICAL-WITH-SPECIALIST': 'PSYCHOLOGICAL-WITH-SPECIALIST',
  'FAMILY-WITH-SPECIALIST': 'FAMILY-WITH-SPECIALIST',
  DOCTOR: 'DOCTOR',
} as const;

/** Stands for all kinds of specialist, of which the patient then chooses one. */
export const psychologicalConsultation: InstantServiceType = {
  tag: NewTag.Psychological_Consultation,
  price: 0,
  category: '',
};

/** What can be booked after the psychological consultation was chosen. */
const SPECIALISTS: string[] = [
  NewTag['PSYCHOLOGICAL-WITH-SPECIALIST'],
  NewTag['FAMILY-WITH-SPECIALIST'],
  NewTag.DOCTOR,
];

export const isSpecialist = (tag: string | undefined) => tag !== undefined && SPECIALISTS.includes(tag);
export const isGeneral = (tag: string | undefined) => tag === NewTag.generalPhysician;

/** The edge of a card: its colour, and what that fades to. */
export function edgeOf(tag: string, { GreenBase, OrangeBase, BlueBase }: Palette): [string, string] {
  if (tag === NewTag.generalPhysician) return [GreenBase, '#E0DBFF69'];
  if (tag === NewTag['FAMILY-WITH-SPECIALIST']) return ['#09B7E6', '#D8F7FF69'];
  if (tag === NewTag.DOCTOR) return [OrangeBase, '#FFF5DC69'];
  return [BlueBase, '#E8F9F169'];
}

/** Minutes of a session. */
export const durationOf = (tag: string, settings: AppSettings | undefined) =>
  isGeneral(tag) ? 15 : settings?.instantAppointmentDuration || 30;

export type Choice = {
  selectedCard?: InstantServiceType;
  consultantType: '' | 'doctor' | 'specialist';
  counselingType: string;
  duration: number;
};

/** All that follows from a tap on a card. */
export const choiceOf = (item: InstantServiceType, settings: AppSettings | undefined): Choice => ({
  selectedCard: item,
  consultantType: item.tag === NewTag.DOCTOR ? 'doctor' : 'specialist',
  counselingType: item.category || 'Psychological',
  duration: durationOf(item.tag, settings),
});

export type InstantOffer = {
  isHalvioPlusSubscribed: boolean;
  /** Percent. */
  HalvioPlusSubscriptionPresentage: number;
  /** The patient comes from a test. A membership takes the place of this offer. */
  is15PercentageOff: boolean;
};

function percentOff(offer: InstantOffer) {
  if (offer.isHalvioPlusSubscribed) return offer.HalvioPlusSubscriptionPresentage;
  return offer.is15PercentageOff ? INSTANT_OFFER : 0;
}

/** The prices on a card. Only the kinds of specialist have some. */
export function pricesOf(
  { tag, price, oldPrice = 0 }: InstantServiceType,
  duration: number,
  offer: InstantOffer,
) {
  if (!isSpecialist(tag)) return undefined;
  const percent = percentOff(offer);
  const isReduced = oldPrice > price;
  return {
    price: sessionPrice(price, duration, percent),
    oldPrice: isReduced ? sessionPrice(oldPrice, duration) : undefined,
    percent: isReduced ? Math.round(100 - ((100 - percent) * price) / oldPrice) : undefined,
  };
}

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
export function purchaseOf(choices: InstantChoices, more: More): InstantPurchase {
  const hourly = choices.selectedCard?.price;
  return {
    isInstant: true,
    duration: choices.duration,
    durationId: more.durationId,
    gender: choices.gender,
    consultantType: choices.consultantType,
    counselingType: choices.counselingType,
    // No service is free: without a price checkout stops.
    price: hourly ? sessionPrice(hourly, choices.duration).toFixed(2) : '',
    sessionMethods: METHODS,
    selectedSubcategories: choices.feelings.map(({ id }) => id),
    detailsText: choices.detailsText,
    tag: choices.selectedCard?.tag,
    instantTestsDiscount: !more.isHalvioPlusSubscribed && more.isInstantOfferEligible,
  };
}
