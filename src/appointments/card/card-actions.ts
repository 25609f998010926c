import { type AppointmentRecord } from '@/foundation/store';
import { offersChat } from '@/server/appointments';

export type CardAction = 'chat' | 'rate' | 'prescription' | 'recommendation' | 'chooseTime' | 'addToCalendar';

/** What a patient can do from the card of a session, in the order of the buttons. */
export function offeredActions(appointment: AppointmentRecord, isRateable: boolean): CardAction[] {
  const { consultant, medicinePrescription, perscription, insuranceRequestItem } = appointment;
  const { appointment_status, isInPersonSession, status } = appointment;
  const offers: Record<CardAction, boolean> = {
    // An instant session has no consultant to write to until one has taken it.
    chat: offersChat(appointment) && Boolean(consultant),
    rate: isRateable && Boolean(consultant),
    prescription: Boolean(medicinePrescription),
    recommendation: Boolean(perscription?.perscription),
    chooseTime: Boolean(insuranceRequestItem) && appointment_status === 'un-paid',
    addToCalendar: Boolean(isInPersonSession) && status === 'pending',
  };
  return (Object.keys(offers) as CardAction[]).filter((action) => offers[action]);
}

/** One or two buttons take a row each. Of more, two share a row; an odd one out comes first and has its own. */
export const isWholeRow = (index: number, count: number) => count < 3 || (count % 2 === 1 && index === 0);
