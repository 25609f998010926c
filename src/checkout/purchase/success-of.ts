import { type BookingSuccessParams } from '@/booking/routes';
import { strings } from '@/foundation/strings';
import { isInsuredSession, type Press } from './press';
import { startOf } from './reported';

/** What the server's reply says of the purchase. */
export type BookedIds = { appointmentId: string; programSubscriptionId: string };

/** The screen that takes the place of the payment screen. */
export type SuccessScreen =
  | { name: 'booking-success-screen'; params: BookingSuccessParams }
  | {
      name: 'insuranceRequestStatus';
      params: { appointmentId: string; duration: number; date: string; cost?: number };
    };

const success = (params: BookingSuccessParams): SuccessScreen => ({ name: 'booking-success-screen', params });

/** Where a paid purchase ends. Nothing for those that end elsewhere: instant sessions and the membership. */
export function successOf(press: Press, booked: BookedIds): SuccessScreen | undefined {
  const { bought, totals, method } = press;
  const { appointmentId, programSubscriptionId } = booked;
  // Instalments are still to be paid.
  const price = method === 'tabby' || method === 'tamara' ? 0 : totals.total;
  switch (bought.kind) {
    case 'scheduled': {
      const { slot, duration, insuranceData, selectedPackage, transferredAppointment } = bought;
      if (isInsuredSession(press)) {
        const cost = insuranceData?.insuranceCost;
        const params = { appointmentId, duration: duration.duration, date: startOf(slot), cost };
        return { name: 'insuranceRequestStatus', params };
      }
      return success({
        appointmentId,
        appointmentsCount: selectedPackage.numberOfAppointments,
        price,
        appointmentTime: `${slot.dateLabel} • ${slot.from}`,
        isTransferred: Boolean(transferredAppointment),
      });
    }
    case 'program':
      return success({
        appointmentId,
        price,
        dateLabel: bought.slot.dateLabel,
        programId: bought.program.id,
        programName: bought.program.name,
        mileStonesLabel: bought.program.mileStonesLabel,
        programSubscriptionId,
        title: strings.programBooked_HopeYouAreWell,
      });
    case 'insuranceFollowUp':
      return success({
        appointmentId,
        appointmentsCount: 1,
        price: totals.total,
        appointmentTime: `${bought.slot.dateLabel} • ${bought.slot.from}`,
      });
    case 'laboratory':
      return success({ ziriduData: bought.ziriduData, price: totals.total });
    case 'event':
    case 'supportGroup':
      return success({ event: bought.event, price, title: strings.joinedSuccessfully });
    case 'course':
      return success({ course: bought.course, price, title: strings.joinedSuccessfully });
    default:
      return undefined;
  }
}
