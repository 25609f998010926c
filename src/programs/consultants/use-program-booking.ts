import { onlineManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { report } from '@/foundation/analytics';
import { programEvents } from '@/foundation/analytics/events/programs';
import { notePatient, rememberPlace } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { navigate } from '@/foundation/navigation';
import { useReplaceThis } from '@/foundation/navigation/hooks';
import { type ScheduleSlot, slotInServerTime } from '@/foundation/schedule';
import { useAppDispatch } from '@/foundation/store';
import { resetAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { appSettingsKey } from '@/server/account';
import { localText } from '@/server/app-types';
import { appointmentsCountKey, refreshAppointments } from '@/server/appointments';
import { useCompanyById } from '@/server/business';
import { bookDirectAppointment } from '@/server/checkout';
import {
  consultantScheduleKey,
  type SessionDuration,
  useConsultantSchedule,
  useGetDurations,
} from '@/server/consultants';
import { errorText, isUncertain, NotConfirmedError, writeErrorText } from '@/server/failures';
import { readPurchase } from '@/server/payments';
import { findRunningProgram, readProgramAnew, useProgramRecord } from '@/server/programs';
import { extendResult, queryClient, useFreshTimes, useServerMutation } from '@/server/query';
import { monthBounds } from '@/shared/calendar/days';
import { type LoadedTimes } from '@/shared/calendar/free-times';
import { calculateDate } from '@/shared/calendar/TimeSummary';
import { useGuestStep } from '@/shared/guest-step';
import { forgetSeen } from '@/shared/sessions/awaited';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type AlreadyJoined } from '../details/AlreadyJoinedSheet';
import { type ProgramConsultantsState } from './program-consultants-context';

type Route = Pick<
  ConsultantProfileParams,
  | 'id'
  | 'consultantId'
  | 'companyId'
  | 'fromProgram'
  | 'program'
  | 'programDuration'
  | 'programTreatmentPlanId'
  | 'isBoughtAgain'
  | 'familyMember'
  | 'goToSchedulePageAndRefetch'
>;

/** The choice of a consultant, a length and a time, and the two ways in which it ends: checkout, or a session. */
export function useProgramBooking(route: Route): ProgramConsultantsState {
  const [showBookingModal, setShowBookingModal] = useState(false);
  const [consultant, setConsultant] = useState<ProgramConsultantsState['consultant']>(route.fromProgram);
  const [slot, setSlot] = useState<ScheduleSlot>();
  const problem = useSheet<string>();
  const length = useLength(route, showBookingModal);

  const [{ start, end }] = useState(monthBounds);
  const [selectedStartOfMonth, setSelectedStartOfMonth] = useState(start);
  const [selectedEndOfMonth, setSelectedEndOfMonth] = useState(end);
  // A schedule that repeats each week isn't asked for by month.
  const bounds = consultant?.scheduleType === 'FIXED' ? [] : [selectedEndOfMonth, selectedStartOfMonth];
  const consultantId = route.consultantId ?? route.id ?? consultant?._id;
  const schedule = useConsultantSchedule(length.duration?._id, consultantId, ...bounds);
  useFreshTimes(schedule);

  useSentBack(route, () => setShowBookingModal(true));
  const chosen = { consultant, duration: length.duration, slot, problem, setShowBookingModal };
  return {
    ...chosen,
    setSelectedConsultant(next) {
      // The chosen time belongs to one consultant, and must never be booked with another.
      if (next?._id !== consultant?._id) setSlot(undefined);
      setConsultant(next);
    },
    showBookingModal,
    setDuration: length.setDuration,
    schedule: length.missing ?? schedule,
    setSlot,
    selectedEndOfMonth,
    setSelectedEndOfMonth,
    setSelectedStartOfMonth,
    ...useHandOver(chosen, route, showBookingModal),
    ...useDirectBooking(chosen, route.companyId),
  };
}

/** Checkout leads back here if the time was taken in the meantime. The sheet then opens at its calendar. */
function useSentBack({ goToSchedulePageAndRefetch, fromProgram }: Route, openSheet: () => void) {
  const isSentBack = Boolean(goToSchedulePageAndRefetch && fromProgram);
  const open = useEffectEvent(openSheet);
  useEffect(() => {
    if (isSentBack) open();
  }, [isSentBack]);
}

/** How long the session lasts. A program says so, and so do some companies; otherwise the patient chooses. */
function useLength({ program, programDuration, companyId }: Route, isSheetOpen: boolean) {
  const [chosen, setDuration] = useState<SessionDuration>();
  const { data: record } = useProgramRecord(program?._id);
  const minutes = record?.duration || programDuration;
  const lengths = useGetDurations(Boolean(minutes));
  const { data: company } = useCompanyById({ companyId });
  const ofCompany = company?.planId?.acceptedDuration;
  const fixed = minutes
    ? lengths.data?.find(({ duration }) => duration === minutes)
    : ofCompany && { ...ofCompany, id: ofCompany._id };

  const askAgain = useEffectEvent(() => {
    if (minutes && lengths.isError) void lengths.refetch();
  });
  useEffect(() => {
    if (isSheetOpen) askAgain();
  }, [isSheetOpen]);

  // Times are only asked for once the length is known. Without this the calendar would wait for ever.
  const missing: LoadedTimes | undefined =
    minutes && !fixed
      ? extendResult(lengths, {
          data: undefined,
          isError: lengths.isError || Boolean(lengths.data),
        })
      : undefined;
  return { duration: fixed ?? chosen, setDuration, missing };
}

type Chosen = Pick<
  ProgramConsultantsState,
  'consultant' | 'duration' | 'slot' | 'problem' | 'setShowBookingModal'
>;

const HAND_OVER = 'program checkout';

/**
 * Takes a program to checkout with its present price, since the patient may come from an old copy of its
 * page. Not everybody comes by the button there, so this also checks whether they have the program.
 */
function useHandOver(
  { consultant, duration, slot, problem, setShowBookingModal }: Chosen,
  route: Route,
  isSheetOpen: boolean,
) {
  const programId = route.program?._id;
  const already = useSheet<AlreadyJoined>();
  const isWanted = useRef(isSheetOpen);
  useEffect(() => {
    isWanted.current = isSheetOpen;
  }, [isSheetOpen]);

  async function handOver(speciality?: string, isBoughtAgain = route.isBoughtAgain) {
    if (!programId || !consultant || !duration || !slot) return;
    if (!onlineManager.isOnline()) return problem.open(strings.makeSureYourConnected);
    const isInPlace = rememberPlace();
    // By closing the sheet the patient gives it up.
    const isStillHere = () => isInPlace() && isWanted.current;
    try {
      const [program, programSubscriptionId] = await Promise.all([
        readProgramAnew(programId),
        isBoughtAgain ? undefined : findRunningProgram(programId),
      ]);
      // If the program's length has changed, the sheet now shows other times, and the patient chooses again.
      if (!isStillHere() || (program.duration && program.duration !== duration.duration)) return;
      if (programSubscriptionId) {
        const onBuyAgain = () => goOn(speciality, true);
        return already.open({ programId, programSubscriptionId, onBuyAgain });
      }
      const name = localText(consultant.nameV2) || consultant.name;
      setShowBookingModal(false);
      report(programEvents.timeChosen, { consultantType: consultant.type, consultantName: name });
      navigate('payment-screen', {
        slot: { ...slot, dateLabel: calculateDate(slot) },
        consultant: {
          id: consultant._id,
          profileImage: consultant.profile_image,
          profileImageHash: consultant.profile_image_hash,
          name,
          speciality,
        },
        program: {
          id: programId,
          duration: duration.duration,
          durationId: duration._id,
          mileStonesLabel: program.mileStonesLabel ?? undefined,
          name: program.name,
          price: program.price,
        },
        programTreatmentPlanId: route.programTreatmentPlanId,
        familyMember: route.familyMember,
      });
    } catch (failure) {
      if (isStillHere()) problem.open(errorText(failure));
    }
  }

  const goOn = (speciality?: string, isBoughtAgain?: boolean) =>
    void locked(HAND_OVER, () => handOver(speciality, isBoughtAgain));
  const goToPaymentScreen = useGuestStep((speciality?: string) => goOn(speciality));
  return { goToPaymentScreen, isHandingOver: useLocked(HAND_OVER), already };
}

/** Books what costs nothing. There is no checkout: the session exists as soon as the server says so. */
function useDirectBooking(
  { consultant, duration, slot, problem, setShowBookingModal }: Chosen,
  companyId: string | undefined,
) {
  const replaceThis = useReplaceThis();
  const dispatch = useAppDispatch();
  const { mutateAsync: book } = useServerMutation({ mutationFn: bookDirectAppointment });

  async function bookFreeAppointment() {
    if (!consultant || !duration || !slot) return;
    if (!onlineManager.isOnline()) return problem.open(strings.makeSureYourConnected);
    const isSamePatient = notePatient();
    try {
      const reply = await book({
        consultantId: consultant.id,
        durationId: duration._id,
        duration: duration.duration,
        ...slotInServerTime(slot),
        complementaryDate: slot.complementaryDate,
        paymentMethod: 'halvioWallet',
        type: 'scheduled',
        ...(companyId ? { companyId } : { isFreeScheduled: true }),
      });
      if (!isSamePatient()) return;
      const { appointmentId } = readPurchase('session', reply);
      if (!appointmentId) throw new NotConfirmedError();
      refreshAppointments();
      forgetSeen();
      // These two tell whether the home offers a free session.
      for (const queryKey of [appSettingsKey(), appointmentsCountKey()]) {
        void queryClient.invalidateQueries({ queryKey });
      }
      // The tag tells how this booking began, and would otherwise go out with the next one too.
      dispatch(resetAppointmentTag());
      replaceThis('booking-success-screen', {
        appointmentId,
        appointmentTime: `${calculateDate(slot)} ${slot.from}`,
        isFreeScheduled: true,
      });
    } catch (failure) {
      if (!isSamePatient()) return;
      // The session may exist despite the failure, and the time may be taken.
      refreshAppointments();
      void queryClient.invalidateQueries({ queryKey: consultantScheduleKey(consultant._id) });
      // After a refusal the patient goes on at the times, which are read again.
      if (isUncertain(failure)) setShowBookingModal(false);
      problem.open(writeErrorText(failure));
    }
  }

  return {
    bookFreeAppointment: async () => void (await locked('purchase', bookFreeAppointment)),
    isBooking: useLocked('purchase'),
  };
}
