import { type LanguageCode, strings } from '@/foundation/strings';
import { amountText, formatDate, portionOf } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { type ConsultantRecord, type NearestIdleTime, pictureAddress } from '@/server/consultants';
import { type MemberOffer } from './membership';
import { type ConsultantCardItem, type PagedConsultant } from './search-types';

const MINUTE = 60_000;
const two = (number: number) => String(number).padStart(2, '0');

/** "SAR / 30 min" */
const unit = () => `${strings.ryal} / 30 ${strings.min}`;
const priced = (amount: string) => `${amount} ${unit()}`;

const minutesOf = (clock: string) => {
  const [, hour = '0', minute = '0', marker = ''] = /^\s*(\d+):(\d+)\s*([ap]?)/i.exec(clock) ?? [];
  return (Number(hour) % 12) * 60 + Number(minute) + (marker.toLowerCase() === 'p' ? 720 : 0);
};

/** The day that the slot names and the moment at which it starts; they are one except in old schedules. */
function readSlot({ date, time }: NearestIdleTime, isScheduleV3: boolean) {
  if (!time) return undefined;
  const [day = 1, month = 1, year = 1970] = date.split('/').map(Number);
  if (isScheduleV3) {
    const start = new Date(Date.UTC(year, month - 1, day) + Number(time.from) * MINUTE);
    return { day: start, start };
  }
  const from = Number(time.from);
  const start = from > 24 ? new Date(from) : new Date(year, month - 1, day, 0, minutesOf(String(time.from)));
  return { day: new Date(year, month - 1, day), start };
}

/** "01:00 PM". The date library calls noon morning in Arabic. */
function clockText(moment: Date, isArabic: boolean) {
  const hour = moment.getHours();
  const marker = (isArabic ? ['ص', 'م'] : ['AM', 'PM'])[hour < 12 ? 0 : 1];
  return `${two(hour % 12 || 12)}:${two(moment.getMinutes())} ${marker}`;
}

/** The nearest free slot in the time of this device: "05 Mar • 01:00 PM". */
export function getNearestIdleTime(
  nearest: NearestIdleTime | null | undefined,
  isScheduleV3: boolean,
  isArabic: boolean,
  otherwise: string = strings.none,
): string {
  const slot = nearest && readSlot(nearest, isScheduleV3);
  if (!slot) return otherwise;
  const day = formatDate(slot.day, 'DD MMM', isArabic ? 'ar' : 'en');
  return `${day} • ${clockText(slot.start, isArabic)}`;
}

/** The same as the name search writes it: " 5.3.2024. 01:00 PM". */
function getShortIdleTime({ nearestIdleTime, isScheduleV3 }: ConsultantRecord, isArabic: boolean) {
  const slot = nearestIdleTime && readSlot(nearestIdleTime, isScheduleV3);
  if (!slot) return strings.none;
  const { day, start } = slot;
  const date = [day.getDate(), day.getMonth() + 1, day.getFullYear()].join('.');
  return ` ${date}. ${clockText(start, isArabic)}`;
}

const categories: Record<string, string> = { 'Family Consultant': 'أسرية', Psychological: 'نفسية' };

export const getCategory = (speciality: string, isArabic: boolean): string =>
  isArabic ? (categories[speciality] ?? '') : speciality;

/** What every list shows of a consultant. */
function commonFields(consultant: ConsultantRecord, language: LanguageCode) {
  const [badge] = consultant.badge;
  return {
    displayName: consultant.nameV2[language] || consultant.name,
    typeName: consultant.typeId.name[language],
    speciality: getCategory(consultant.speciality, language === 'ar'),
    showNotify: !consultant.nearestIdleTime || consultant.allowOnlyOldPatientsBooking,
    nearestIdleTimeValue: consultant.nearestIdleTime,
    profile_image: pictureAddress(consultant.profile_image),
    showStory: false,
    showBadge: Boolean(badge),
    badge: badge
      ? { backgroundColor: badge.background_color, color: badge.font_color, text: localText(badge.name) }
      : null,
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
