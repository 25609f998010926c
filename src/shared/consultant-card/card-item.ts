import { type LanguageCode, strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text';
import { timeZone } from '@/foundation/time-zone';
import { type ConsultantRecord, type PagedConsultant } from '@/server/consultants';
import { cardFields } from '@/server/consultants/card-fields';
import { clockText, getNearestIdleTime, readSlot } from '@/server/consultants/nearest-slot';
import { type MemberOffer } from '@/server/membership';
import { riyalsPerHalfHour } from '@/shared/price/half-hour';
import { sessionPrice } from '@/shared/price/session-price';

/** A consultant as a list's card shows them. All texts are complete. */
export type ConsultantCardItem = Omit<
  ConsultantRecord,
  'nearestIdleTime' | 'cost' | 'employeeCost' | 'badge'
> & {
  /** The name in the current language. */
  displayName: string;
  /** The type's name in the current language: "psychologist". */
  typeName: string;
  /** "05 Mar • 01:00 PM", or the text for no free time. */
  nearestIdleTime: string;
  nearestIdleTimeValue: ConsultantRecord['nearestIdleTime'];
  /** New patients can't book: the card offers a reminder. */
  showNotify: boolean;
  /** The price of 30 minutes. Most lists have no unit here, but the name search and the couples' list do. */
  cost: string;
  /** With its unit. */
  employeeCost?: string;
  /** A member's price, with its unit. */
  halvioPlusCost?: string | null;
  /** The same without its unit. */
  halvioPlusCostValue?: string | null;
  /** A session with this consultant is free for this member. */
  showFreeSession?: boolean;
  showStory: boolean;
  showBadge: boolean;
  badge: { backgroundColor: string; color: string; text: string } | null;
  /** The place on its page. */
  indexForAnimation: number;
};

const priced = (amount: string) => `${amount} ${riyalsPerHalfHour()}`;

/** The same in the form of the name search: " 5.3.2024. 01:00 PM". */
function getShortIdleTime({ nearestIdleTime }: ConsultantRecord, isArabic: boolean) {
  const slot = nearestIdleTime && readSlot(nearestIdleTime);
  if (!slot) return strings.none;
  const { day, start } = slot;
  const date = [day.getDate(), day.getMonth() + 1, day.getFullYear()].join('.');
  return ` ${date}. ${clockText(start, isArabic)}`;
}

/** What every list shows of a consultant. */
function commonFields(consultant: ConsultantRecord, language: LanguageCode) {
  return {
    ...cardFields(consultant, language === 'ar'),
    displayName: consultant.nameV2[language] || consultant.name,
    typeName: consultant.typeId.name[language],
    nearestIdleTimeValue: consultant.nearestIdleTime,
  };
}

/** The price of the half hour that cards speak of: 77.50, 100. */
const halfHourPrice = (hourly: number) => amountText(sessionPrice(hourly, 30));

/** A member's price of 30 minutes. Consultants with the half-price offer give no further discount. */
function memberPrice({ cost, canOffer50PercentDiscount }: ConsultantRecord, { amount }: MemberOffer) {
  if (!amount || canOffer50PercentDiscount) return null;
  return amountText(sessionPrice(cost, 30, amount));
}

/** A consultant as the general lists show one. */
export function asCardItem(
  consultant: PagedConsultant,
  language: LanguageCode,
  member: MemberOffer,
): ConsultantCardItem {
  const { nearestIdleTime, allowOnlyOldPatientsBooking } = consultant;
  const memberCost = memberPrice(consultant, member);
  return {
    ...consultant,
    ...commonFields(consultant, language),
    nearestIdleTime: allowOnlyOldPatientsBooking
      ? strings.none
      : getNearestIdleTime(nearestIdleTime, language === 'ar'),
    cost: halfHourPrice(consultant.cost),
    employeeCost: priced(halfHourPrice(consultant.employeeCost ?? consultant.cost)),
    halvioPlusCost: memberCost && priced(memberCost),
    halvioPlusCostValue: memberCost,
    showFreeSession: consultant.isHalvioPlus && member.hasFreeSession,
  };
}

/** The couples' list and the name search show the whole price label, and nothing about a membership. */
export function asSearchItem(
  consultant: PagedConsultant,
  language: LanguageCode,
  slotForm: 'long' | 'short',
): ConsultantCardItem {
  const { nearestIdleTime, allowOnlyOldPatientsBooking } = consultant;
  const isArabic = language === 'ar';
  const slot =
    slotForm === 'short'
      ? getShortIdleTime(consultant, isArabic)
      : getNearestIdleTime(nearestIdleTime, isArabic);
  return {
    ...consultant,
    ...commonFields(consultant, language),
    nearestIdleTime: allowOnlyOldPatientsBooking ? strings.none : slot,
    cost: priced(String(sessionPrice(consultant.cost, 30))),
    employeeCost: undefined,
  };
}

type Finished = { madeFor: string; item: ConsultantCardItem };

const finished = new WeakMap<PagedConsultant, Finished>();

/** Each new page joins the whole list again. Rows that are there already keep their item. */
function finishedItem(consultant: PagedConsultant, language: LanguageCode, member: MemberOffer) {
  const madeFor = `${language} ${member.amount} ${member.hasFreeSession} ${timeZone.get()}`;
  const known = finished.get(consultant);
  if (known?.madeFor === madeFor) return known.item;
  const item = asCardItem(consultant, language, member);
  finished.set(consultant, { madeFor, item });
  return item;
}

/**
 * The rows of a list. Consultants can come twice, since the server's order changes between two pages. They
 * keep the first place and take the last record.
 */
export function finishItems(consultants: PagedConsultant[], language: LanguageCode, member: MemberOffer) {
  const byId = new Map(consultants.map((consultant) => [consultant._id, consultant]));
  return [...byId.values()].map((consultant) => finishedItem(consultant, language, member));
}
