import { type LanguageCode, strings } from '@/foundation/strings';
import { amountText, portionOf } from '@/foundation/text';
import { type ConsultantRecord } from '@/server/consultants';
import { cardFields } from '@/server/consultants/card-fields';
import { clockText, getNearestIdleTime, readSlot } from '@/server/consultants/nearest-slot';
import { type MemberOffer } from './membership';
import { type ConsultantCardItem, type PagedConsultant } from './search-types';

/** "SAR / 30 min" */
const unit = () => `${strings.ryal} / 30 ${strings.min}`;
const priced = (amount: string) => `${amount} ${unit()}`;

/** The same as the name search writes it: " 5.3.2024. 01:00 PM". */
function getShortIdleTime({ nearestIdleTime, isScheduleV3 }: ConsultantRecord, isArabic: boolean) {
  const slot = nearestIdleTime && readSlot(nearestIdleTime, isScheduleV3);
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

/** A price of 60 minutes as that of 30: 77.50, 100. */
const halfPrice = (hourly: number) => amountText(portionOf(hourly, 1, 2));

/** A member's price of 30 minutes; consultants with the half-price offer give no further discount. */
function memberPrice({ cost, canOffer50PercentDiscount }: ConsultantRecord, { amount }: MemberOffer) {
  if (!amount || canOffer50PercentDiscount) return null;
  return amountText(portionOf(cost, 100 - amount, 200));
}

/** A consultant as the general lists show one. */
export function asCardItem(
  consultant: PagedConsultant,
  language: LanguageCode,
  member: MemberOffer,
): ConsultantCardItem {
  const { nearestIdleTime, isScheduleV3, allowOnlyOldPatientsBooking } = consultant;
  const memberCost = memberPrice(consultant, member);
  return {
    ...consultant,
    ...commonFields(consultant, language),
    nearestIdleTime: allowOnlyOldPatientsBooking
      ? strings.none
      : getNearestIdleTime(nearestIdleTime, isScheduleV3, language === 'ar'),
    cost: halfPrice(consultant.cost),
    employeeCost: priced(halfPrice(consultant.employeeCost)),
    halvioPlusCost: memberCost && priced(memberCost),
    halvioPlusCostValue: memberCost,
    showFreeSession: consultant.isHalvioPlus && member.hasFreeSession,
  };
}

/** The couples' list and the name search show the whole price label and nothing of a membership. */
export function asSearchItem(
  consultant: PagedConsultant,
  language: LanguageCode,
  slotForm: 'long' | 'short',
): ConsultantCardItem {
  const { nearestIdleTime, isScheduleV3, allowOnlyOldPatientsBooking } = consultant;
  const isArabic = language === 'ar';
  const slot =
    slotForm === 'short'
      ? getShortIdleTime(consultant, isArabic)
      : getNearestIdleTime(nearestIdleTime, isScheduleV3, isArabic);
  return {
    ...consultant,
    ...commonFields(consultant, language),
    nearestIdleTime: allowOnlyOldPatientsBooking ? strings.none : slot,
    cost: priced(String(consultant.cost / 2)),
    employeeCost: undefined,
  };
}
