import { convertScheduleToLocal } from '@/foundation/schedule';
import { type AppointmentRecord, useAppSelector } from '@/foundation/store';
import { localText } from '@/server/app-types';
import {
  type ConsultantProfile,
  type SessionDuration,
  singleSession,
  useGetDurations,
} from '@/server/consultants';
import { useHalvioPlusSubscription, useMemberOffer } from '@/server/membership';
import { calculateDate } from '@/shared/calendar/TimeSummary';
import { firstTotal } from '@/shared/price/totals';
import { type PaymentScreenParams } from '@/shared/purchase';

/** A session that a consultant has booked for the patient, who confirms it by paying before the hold ends. */
export type HeldAppointment = {
  _id: 'booked-appointment';
  appointment: AppointmentRecord;
  consultant: ConsultantProfile;
  /** Milliseconds since 1970. */
  endDate: number;
};

/**
 * The session as checkout takes it. Nothing for a record without a time: there would be nothing to pay for. `lengths`
 * are those that any consultant offers.
 */
export function heldPurchase(
  { appointment, consultant, endDate: heldUntil }: HeldAppointment,
  isArabic: boolean,
  lengths: SessionDuration[] = [],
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
    duration: [...consultant.acceptedDuration, ...lengths].find(({ duration }) => duration === minutes) ?? {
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
      // With such a consultant members get no discount, and checkout has to say the same.
      canOffer50PercentDiscount: consultant.canOffer50PercentDiscount,
    },
    isPaid: true,
    appointmentId,
    familyMember: appointment.familyMember ?? '',
    heldUntil,
  };
}

/** The same, once the server has told the id of the session's length. */
export function useHeldPurchase(held: HeldAppointment, isArabic: boolean) {
  const minutes = Number(held.appointment.duration);
  const isOffered = held.consultant.acceptedDuration.some(({ duration }) => duration === minutes);
  const lengths = useGetDurations(!isOffered);
  return { purchase: heldPurchase(held, isArabic, lengths.data), isLoading: !isOffered && lengths.isLoading };
}

/** What checkout will ask for it. Nothing until it is known whether the patient is a member, who pays less. */
export function useFirstTotal(purchase: PaymentScreenParams | undefined) {
  const isTaxExempt = useAppSelector((state) => Boolean(state.auth.user?.user?.nationalIdVerified));
  const { isLoading, isPaused } = useHalvioPlusSubscription();
  const { amount: memberPercent } = useMemberOffer();
  if (!purchase || (isLoading && !isPaused)) return undefined;
  return firstTotal(purchase, { memberPercent, isTaxExempt });
}
