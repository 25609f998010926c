import { slotInServerTime } from '@/foundation/schedule';
import { SERVER_PATH } from '@/server/client';
import { type ChosenSlot } from '../routes';
import { type Bought } from '../state/recognise';
import { type Press } from './press';

const MINUTE = 60_000;

/** When a session starts. */
export function startOf(slot: ChosenSlot) {
  const { date, slot: minute } = slotInServerTime(slot);
  return new Date(Date.parse(date) + minute * MINUTE).toISOString();
}

function host([first]: { name?: string; profile_image?: string }[] = []) {
  const picture = first?.profile_image;
  return { consultantName: first?.name, consultantImage: picture && `${SERVER_PATH}assets/${picture}` };
}

function detailsOf(bought: Bought) {
  switch (bought.kind) {
    case 'scheduled':
      return {
        consultantName: bought.consultant.name,
        consultantImage: bought.consultant.profileImage,
        consultantType: bought.consultant.typeIdName,
        minutes: bought.duration?.duration,
        start: startOf(bought.slot),
      };
    case 'program':
      return {
        title: bought.program.name,
        consultantName: bought.consultant.name,
        consultantImage: bought.consultant.profileImage,
      };
    case 'instant':
      return { minutes: bought.duration, consultantType: bought.consultantType };
    case 'insuranceFollowUp':
      return { minutes: bought.duration };
    case 'event':
    case 'supportGroup':
      return { title: bought.event.title, ...host(bought.event.consultants) };
    case 'course':
      return { title: bought.course.title, ...host(bought.course.consultants) };
    default:
      return {};
  }
}

/** What the outside services may know of a purchase: field by field, never the purchase itself. */
export const reportedPurchase = (bought: Bought, cost = 0) => ({
  kind: bought.kind,
  cost,
  ...detailsOf(bought),
});

const slotOf = ({ dateValue, fromValue, toValue }: ChosenSlot) => ({
  dateV3: dateValue,
  startSlot: fromValue,
  endSlot: toValue,
});

export const reportedPayment = ({ bought, totals, ...press }: Press) => ({
  ...reportedPurchase(bought, totals.cost),
  total: totals.total,
  discount: totals.discount,
  coupon: press.coupon,
  isWalletUsed: press.isWalletUsed,
  method: press.method,
  chosenMethod: press.chosenMethod,
  ...('slot' in bought && slotOf(bought.slot)),
  tag: press.initialAppointmentTag,
  treatmentPlanId: bought.kind === 'program' ? bought.programTreatmentPlanId : undefined,
});
