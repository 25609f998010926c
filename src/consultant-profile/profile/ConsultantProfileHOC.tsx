import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { sessionRecorder } from '@/foundation/analytics';
import { defineContext } from '@/foundation/define-context';
import { useRtl } from '@/foundation/language';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { type ScheduleSlot } from '@/foundation/schedule';
import { useNoLoginUser } from '@/server/account';
import { useFindAppointmentById, useMyAppointmentsCount } from '@/server/appointments';
import {
  consultantReviewsKey,
  type SessionDuration,
  type SessionPackage,
  singleSession,
  type SortType,
  useConsultantProfile,
  useConsultantReviews,
  useConsultantSchedule,
  useGetDurations,
  usePackages,
  type ConsultantProfile,
} from '@/server/consultants';
import { useHalvioPlusSubscription } from '@/server/membership';
import { queryClient, useFreshTimes } from '@/server/query';
import { monthBounds } from '@/shared/calendar/days';
import { calculateDate } from '@/shared/calendar/TimeSummary';
import { useGuestStep } from '@/shared/guest-step';
import { useIsAdult } from '@/shared/own-identity';
import { type SessionPurchase } from '@/shared/purchase';
import { verifyIdApi, type VerifyIdentity } from '@/sign-in';
import { type ConsultantProfileParams } from '../routes';
import { consultantName } from './consultant-name';

type Setter<Value> = (value: Value) => void;

/** What the profile's container holds for its screen, its sections and the booking sheet, for one visit. */
export type ConsultantProfileState = {
  /** Absent until it has loaded. */
  consultant: ConsultantProfile | undefined;
  isConsultantFetching: boolean;
  reviews: ReturnType<typeof useConsultantReviews>;
  packages: ReturnType<typeof usePackages>;
  /** Idle until a length is chosen. */
  schedule: ReturnType<typeof useConsultantSchedule>;
  myAppointmentsCount: ReturnType<typeof useMyAppointmentsCount>;

  duration: SessionDuration | undefined;
  setDuration: Setter<SessionDuration | undefined>;
  selectedPackage: SessionPackage | undefined;
  setSelectedPackage: Setter<SessionPackage | undefined>;
  slot: ScheduleSlot | undefined;
  setSlot: Setter<ScheduleSlot | undefined>;
  /** Bounds of the month whose free times are loaded: "2025-01-01T00:00:00Z". */
  selectedEndOfMonth: string;
  setSelectedEndOfMonth: Setter<string>;
  setSelectedStartOfMonth: Setter<string>;

  /** The policy of a booking with insurance; empty without. */
  insuranceCchi: string;
  setInsuranceCchi: Setter<string>;
  /** The patient's share of it. */
  insuranceCost: number;
  setInsuranceCost: Setter<number>;

  /** The appointment that moves to this consultant; empty without. */
  transferredAppointment: string;
  setTransferredAppointment: Setter<string>;

  sortType: SortType;
  setSortType: Setter<SortType>;
  sortByLikesCount: boolean;
  setSortByLikesCount: Setter<boolean>;

  canHavePackageAppointments: boolean | undefined;
  canOffer50PercentDiscount: boolean | undefined;
  isHalvioPlusSubscribed: boolean;
  halvioPlusSubscriptionPresentage: number | undefined;
  halvioPlusTotalSessions: number;
  halvioPlusUsedSessions: number;

  /** Hands the choices to checkout. A guest signs in first, and it goes on by itself. */
  goToPaymentScreen: (options?: { forceAction?: boolean } | string) => void;
  verifyIdNumber: VerifyIdentity;
};

export const [ConsultantProfileContext, useConsultantProfileContext] =
  defineContext<ConsultantProfileState>('ConsultantProfileContext');

/** Loads what the profile of one consultant shows, and holds what is chosen there until checkout takes it. */
export function ConsultantProfileHOC({ children }: { children: ReactNode }) {
  const {
    id: routeId,
    consultantId = routeId ?? '',
    isGoldenWarranty,
  } = useRouteParams<'consultant-profile'>();
  const plus = usePlus();
  const profile = useConsultantProfile(
    consultantId,
    plus.isHalvioPlusSubscribed,
    plus.halvioPlusSubscriptionPresentage,
  );
  const { data: consultant, isFetching } = profile;
  useFreshTimes(profile);
  const reviews = useReviews(consultantId);
  const choices = useChoices();
  const schedule = useSchedule(consultant, choices.duration);
  const value: ConsultantProfileState = {
    consultant,
    isConsultantFetching: isFetching,
    ...reviews,
    packages: usePackages(),
    ...schedule,
    myAppointmentsCount: useMyAppointmentsCount(consultantId),
    ...choices,
    canHavePackageAppointments: consultant?.canHavePackageAppointments,
    canOffer50PercentDiscount: consultant?.canOffer50PercentDiscount,
    ...plus,
    goToPaymentScreen: useHandOver({ consultant, ...plus, ...choices }),
    verifyIdNumber: verifyIdApi,
  };

  useEffect(() => (isGoldenWarranty ? sessionRecorder.shutdown : undefined), [isGoldenWarranty]);
  return <ConsultantProfileContext value={value}>{children}</ConsultantProfileContext>;
}

/** What the patient's membership gives. One that has ended gives nothing. */
function usePlus() {
  const { data, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  const usage = isHalvioPlusSubscribed ? data : undefined;
  return {
    isHalvioPlusSubscribed,
    halvioPlusSubscriptionPresentage: usage?.amount,
    halvioPlusTotalSessions: usage?.subscriptionId.plan.sessions ?? 0,
    halvioPlusUsedSessions: usage?.freeAppointmentsCount ?? 0,
  };
}

function useReviews(consultantId: string) {
  const [sortType, setSortType] = useState<SortType>('DESC');
  const [sortByLikesCount, setSortByLikesCount] = useState(false);
  const reviews = useConsultantReviews({ consultantId, sortType, sortByLikesCount });
  // The next visit begins with the newest ones.
  useEffect(
    () => () => queryClient.removeQueries({ queryKey: consultantReviewsKey(consultantId), type: 'inactive' }),
    [consultantId],
  );
  return { reviews, sortType, setSortType, sortByLikesCount, setSortByLikesCount };
}

/**
 * What is chosen on the way to checkout. An appointment that moves here has its length and is one session, so these
 * two can't be chosen: it is paid already.
 */
function useChoices() {
  const {
    isTransferred = false,
    appointmentId,
    appointmentData,
    familyMember,
  } = useRouteParams<'consultant-profile'>();
  const { data: durations } = useGetDurations(isTransferred);
  // A link brings no more than its id.
  const { data: appointment = appointmentData } = useFindAppointmentById({
    appointmentId: isTransferred && !appointmentData?.duration ? appointmentId : undefined,
  });
  const minutes = Number(appointment?.duration);
  const single = singleSession(useRtl());
  const [duration, setDuration] = useState<SessionDuration>();
  const [selectedPackage, setSelectedPackage] = useState<SessionPackage>();
  const [slot, setSlot] = useState<ScheduleSlot>();
  const [insuranceCchi, setInsuranceCchi] = useState('');
  const [insuranceCost, setInsuranceCost] = useState(0);
  const [transferredAppointment, setTransferredAppointment] = useState<string>();
  return {
    duration: isTransferred ? durations?.find((entry) => entry.duration === minutes) : duration,
    setDuration,
    selectedPackage: isTransferred ? single : selectedPackage,
    setSelectedPackage,
    slot,
    setSlot,
    insuranceCchi,
    setInsuranceCchi,
    insuranceCost,
    setInsuranceCost,
    transferredAppointment: transferredAppointment ?? (isTransferred ? (appointmentId ?? '') : ''),
    setTransferredAppointment,
    familyMember: isTransferred ? (appointment?.familyMember ?? '') : familyMember,
  };
}

/** The free times of one month for sessions of one length. */
function useSchedule(
  consultant: ConsultantProfileState['consultant'],
  duration: SessionDuration | undefined,
) {
  const [{ start, end }] = useState(monthBounds);
  const [selectedStartOfMonth, setSelectedStartOfMonth] = useState(start);
  const [selectedEndOfMonth, setSelectedEndOfMonth] = useState(end);
  // A week that repeats has no months.
  const bounds = consultant?.scheduleType === 'FIXED' ? [] : [selectedEndOfMonth, selectedStartOfMonth];
  const schedule = useConsultantSchedule(duration?.id || duration?._id, consultant?.id, ...bounds);
  useFreshTimes(schedule);
  return { schedule, selectedEndOfMonth, setSelectedEndOfMonth, setSelectedStartOfMonth };
}

/** Organisations and the guarantee pay for one session at a time. */
export const isSingleOnly = ({ organizationId, isGoldenWarranty }: ConsultantProfileParams) =>
  Boolean(organizationId || isGoldenWarranty);

type Membership = Pick<
  ConsultantProfileState,
  | 'consultant'
  | 'isHalvioPlusSubscribed'
  | 'halvioPlusTotalSessions'
  | 'halvioPlusUsedSessions'
  | 'insuranceCchi'
>;

/** Whether the membership pays for the session. It doesn't take the place of another reason to book. */
export function hasHalvioPlusFreeSession(state: Membership, route: ConsultantProfileParams) {
  const isOtherwiseFixed =
    state.insuranceCchi ||
    route.isTransferred ||
    route.consultantTreatmentPlan ||
    route.isFromTreatmeentPlan ||
    isSingleOnly(route);
  return (
    !isOtherwiseFixed &&
    state.isHalvioPlusSubscribed &&
    Boolean(state.consultant?.isHalvioPlus) &&
    state.halvioPlusTotalSessions > state.halvioPlusUsedSessions
  );
}

type Chosen = Pick<
  ConsultantProfileState,
  | 'consultant'
  | 'duration'
  | 'selectedPackage'
  | 'slot'
  | 'transferredAppointment'
  | 'insuranceCchi'
  | 'insuranceCost'
  | 'isHalvioPlusSubscribed'
  | 'halvioPlusTotalSessions'
  | 'halvioPlusUsedSessions'
> & { familyMember: string | undefined };

/** The session as checkout takes it; nothing while a choice is missing, for checkout would take it for a free one. */
function sessionPurchase({ consultant, duration, selectedPackage, slot }: Chosen, isFree: boolean) {
  if (!consultant || !duration || !selectedPackage || !slot) return undefined;
  const isIncluded = isFree && selectedPackage.numberOfAppointments === 1;
  return {
    duration,
    selectedPackage,
    slot: { ...slot, dateLabel: calculateDate(slot) },
    consultant: {
      id: consultant.id,
      profileImage: consultant.profile_image,
      profileImageHash: consultant.profile_image_hash,
      name: consultantName(consultant),
      typeIdName: consultant.typeIdName,
      costValue: isIncluded ? 0 : consultant.costValue,
      costWithoutPlus: isIncluded ? consultant.costValue : undefined,
      speciality: consultant.speciality,
      employeeCostValue: consultant.employeeCostValue,
      canOffer50PercentDiscount: consultant.canOffer50PercentDiscount,
    },
  } satisfies SessionPurchase;
}

/** The last step of a booking on the profile: checkout gets what was chosen. */
function useHandOver(chosen: Chosen): ConsultantProfileState['goToPaymentScreen'] {
  const navigation = useNavigation();
  const route = useRouteParams<'consultant-profile'>();
  const isGuest = useNoLoginUser();
  const adult = useIsAdult();
  const { insuranceCchi: cchi, insuranceCost, transferredAppointment } = chosen;
  // At checkout the patient may pay without the insurance after all.
  const isFree = hasHalvioPlusFreeSession({ ...chosen, insuranceCchi: '' }, route);

  const handOver = (wasGuest: boolean) => {
    // A member's free session has a length of its own: the booking sheet, still open, now offers its times. What a company
    // pays for never comes to checkout.
    if (wasGuest && (isFree || route.companyId)) return;
    const session = sessionPurchase({ ...chosen, slot: chosen.slot ?? route.slot }, isFree);
    // While signing in took, the patient may have left the profile, or come to checkout already.
    if (!session || !navigation.isFocused()) return;
    navigation.navigate('payment-screen', {
      ...session,
      transferredAppointment,
      familyMember: chosen.familyMember,
      consultantTreatmentPlan: route.consultantTreatmentPlan,
      isOfferExpired: route.isOfferExpired,
      offerEndsAt: route.offerEndsAt,
      programTreatmentPlanId: route.programTreatmentPlanId,
      organizationId: route.organizationId,
      isGoldenWarranty: route.isGoldenWarranty,
      insuranceData: cchi ? { insuranceCost, coveredByInsurance: true, cchi, adult } : {},
    });
  };
  const withAccount = useGuestStep(handOver);
  return (options) =>
    typeof options === 'object' && options.forceAction ? handOver(false) : withAccount(isGuest);
}
