import { type Palette } from '@/foundation/theme';
import { portionOf } from '@/foundation/text';
import { type AppSettings, type InstantServiceType } from '@/server/account';

/** The services of an instant session, by the tags that the server and checkout know. */
export const NewTag = {
  Psychological_Consultation: 'Psychological_Consultation',
  generalPhysician: 'generalPhysician',
  'PSYCHOLOGICAL-WITH-SPECIALIST': 'PSYCHOLOGICAL-WITH-SPECIALIST',
  'FAMILY-WITH-SPECIALIST': 'FAMILY-WITH-SPECIALIST',
  DOCTOR: 'DOCTOR',
} as const;

export type ServiceTag = keyof typeof NewTag;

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
  /** The offer for whoever comes from a test. A membership takes its place. */
  is15PercentageOff: boolean;
};

/** The part of the price that is left to pay, in percent. */
function shareOf(offer: InstantOffer) {
  if (offer.isHalvioPlusSubscribed) return 100 - offer.HalvioPlusSubscriptionPresentage;
  return offer.is15PercentageOff ? 85 : 100;
}

/** What a card says of money. Only the kinds of specialist have a price on theirs. */
export function pricesOf(
  { tag, price, oldPrice = 0 }: InstantServiceType,
  duration: number,
  offer: InstantOffer,
) {
  if (!isSpecialist(tag)) return undefined;
  const share = shareOf(offer);
  const isReduced = oldPrice > price;
  return {
    price: portionOf(price, duration * share, 6000),
    oldPrice: isReduced ? portionOf(oldPrice, duration, 60) : undefined,
    percent: isReduced ? Math.round(100 - (share * price) / oldPrice) : undefined,
  };
}
