import { type PaymentScreenParams } from '@/checkout/routes';
import { convertScheduleToLocal } from '@/foundation/schedule';
import { type AppointmentRecord } from '@/foundation/store';
import { type ConsultantProfile, singleSession } from '@/server/consultants';
import { localText } from '@/server/app-types';
import { calculateDate } from '@/shared/calendar/TimeSummary';

/** A session that a consultant has booked for the patient, who confirms it by paying before the hold ends. */
export type HeldAppointment = {
  _id: 'booked-appointment';
  appointment: AppointmentRecord;
  consultant: ConsultantProfile;
  /** Milliseconds since 1970. */
  endDate: number;
};

/** The session as checkout takes it. Nothing for a record without a time: there would be nothing to pay for. */
export function heldPurchase(
  { appointment, consultant }: HeldAppointment,
  isArabic: boolean,
): PaymentScreenParams | undefined {
  const { _id: appointmentId, dateV3, startSlot, endSlot } = appointment;
  const minutes = Number(appointment.duration);
  if (!dateV3 || startSlot === undefined || !minutes) return undefined;
  const range: [number, number] = [startSlot, endSlot ?? startSlot + minutes];
  const [slot] = Object.values(convertScheduleToLocal([{ date: dateV3, slots: [{ range }] }])).flatMap(
    ({ slots }) => slots,
  );
  if (!slot) return undefined;
  return {
    // The length was agreed upon, even where the consultant doesn't offer it otherwise.
    duration: consultant.acceptedDuration.find(({ duration }) => duration === minutes) ?? {
      _id: '',
      id: '',
      duration: minutes,
    },
    selectedPackage: singleSession(isArabic),
    slot: { ...slot, dateLabel: calculateDate(slot) },
    consultant: {
      id: consultant.id,
      profileImage: consultant.profile_image,
      profileImageHash: consultant.profile_image_hash,
      name: localText(consultant.nameV2) || consultant.name,
      typeIdName: consultant.typeIdName,
      costValue: consultant.costValue,
      speciality: consultant.speciality,
    },
    isPaid: true,
    appointmentId,
  };
}
