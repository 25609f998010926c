import { useEffect, useEffectEvent, useRef } from 'react';
import { hasHalvioPlusFreeSession, isSingleOnly, useConsultantProfileContext } from '@/consultant-profile';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { envConfig } from '@/foundation/env-config';
import { useRtl } from '@/foundation/language';
import { useFindAppointmentById } from '@/server/appointments';
import {
  getCountLabel,
  getDiscountLabel,
  type SessionDuration,
  type SessionPackage,
  useGetDurations,
  useGetDurationsByConsultantId,
} from '@/server/consultants';

/**
 * What is booked in the sheet. Only a usual session is chosen in full; for all others length and package are fixed, and
 * a time is all that is asked for.
 */
export type BookingKind = 'usual' | 'program' | 'transfer' | 'plan' | 'insured' | 'freeWithPlus';

type Host = ReturnType<typeof useConsultantProfileContext>;

/** Whether two sessions are sold for the price of one. Who can book only one mustn't get, and pay for, a second. */
export const isHalfPriceOffered = (
  { canOffer50PercentDiscount }: Pick<Host, 'canOffer50PercentDiscount'>,
  route: ConsultantProfileParams,
) =>
  !isSingleOnly(route) && !route.isFromFlowB && Boolean(route.isOffer50Discount || canOffer50PercentDiscount);

/** What a consultant has recommended comes before a free session, as long as it is sold and the patient wants several. */
function hasRecommended(state: BookingState, route: ConsultantProfileParams) {
  const { packages, selectedPackage, canHavePackageAppointments } = state;
  const { appointmentsCount = 1 } = route;
  const offered = offeredPackages(packages.data ?? [], {
    isHalfPrice: isHalfPriceOffered(state, route),
    canHavePackages: Boolean(canHavePackageAppointments),
    recommended: appointmentsCount,
    isArabic: false,
  });
  return (
    appointmentsCount > 1 &&
    selectedPackage?.numberOfAppointments !== 1 &&
    offered.some(({ numberOfAppointments }) => numberOfAppointments === appointmentsCount)
  );
}

type BookingState = Parameters<typeof hasHalvioPlusFreeSession>[0] &
  Pick<Host, 'packages' | 'selectedPackage' | 'canHavePackageAppointments' | 'canOffer50PercentDiscount'>;

export function bookingKind(
  state: BookingState,
  route: ConsultantProfileParams,
  {
    isProgram,
    isTransferred,
    isPlanGone,
  }: { isProgram?: boolean; isTransferred?: boolean; isPlanGone?: boolean },
): BookingKind {
  if (isProgram) return 'program';
  if (isTransferred) return 'transfer';
  if (route.isFromTreatmeentPlan && !isPlanGone) return 'plan';
  if (state.insuranceCchi) return 'insured';
  return hasHalvioPlusFreeSession(state, route) && !hasRecommended(state, route) ? 'freeWithPlus' : 'usual';
}

type Known = {
  kind: BookingKind;
  route: ConsultantProfileParams;
  halvioPlusUsedSessions: number;
};

/** The first free session of a membership is longer than the later ones. */
export const freeMinutes = (used: number) => (used ? 30 : 45);
const USUAL_MINUTES = 45;

/** The length to begin with, out of those on offer; nothing where the patient has to choose. */
export function firstDuration(durations: SessionDuration[], { kind, route, ...plus }: Known) {
  const ofMinutes = (minutes: number | undefined) => durations.find(({ duration }) => duration === minutes);
  if (kind === 'plan') return ofMinutes(route.discountAppointmentsDuration);
  if (kind === 'freeWithPlus') return ofMinutes(freeMinutes(plus.halvioPlusUsedSessions));
  if (route.selectedDurationId) return durations.find(({ id }) => id === route.selectedDurationId);
  return ofMinutes(route.appointmentsDuration ?? route.discountAppointmentsDuration ?? USUAL_MINUTES);
}

/** The package to begin with, out of those on offer, the single session first. */
export function firstPackage(
  packages: SessionPackage[],
  { kind, route }: Known,
  canHavePackageAppointments: boolean,
) {
  if (kind === 'plan') return packages.find(({ id }) => id === route.packageId);
  if (kind === 'freeWithPlus' || isSingleOnly(route) || route.isFromFlowB) return packages[0];
  const wanted = packages.find((one) => one.numberOfAppointments === route.appointmentsCount);
  // A choice between several is the patient's own.
  return wanted ?? (canHavePackageAppointments && packages.length > 1 ? undefined : packages[0]);
}

interface Offer {
  /** Two sessions for the price of one, and nothing else but what was recommended. */
  isHalfPrice: boolean;
  /** The consultant gives packages of any size. */
  canHavePackages: boolean;
  /** How many sessions were recommended in the chat. */
  recommended: number | undefined;
  isArabic: boolean;
}

/** What a consultant offers out of the service's packages. */
export function offeredPackages(
  packages: SessionPackage[],
  { isHalfPrice, canHavePackages, recommended, isArabic }: Offer,
): SessionPackage[] {
  const sold = canHavePackages
    ? packages
    : packages.filter(({ numberOfAppointments }) => numberOfAppointments <= 2);
  if (!isHalfPrice) return sold;
  return [
    {
      id: envConfig.halfDiscountPackageId,
      numberOfAppointments: 2,
      discount: 50,
      discountMethod: 'percentage',
      countLabel: getCountLabel(2, isArabic),
      discountLabel: getDiscountLabel(50, isArabic),
    },
    ...sold.filter((one) => one.numberOfAppointments === recommended && recommended !== 2),
  ];
}

/**
 * The lengths and packages on offer. Each opening of the sheet begins with a choice, and leaves it alone afterwards.
 * `opening` is what the sheet has begun with: the free session can be chosen there in place of what was recommended.
 */
export function useChoices(kind: BookingKind, route: ConsultantProfileParams, opening: BookingKind) {
  const host = useConsultantProfileContext();
  const { consultant, packages: known, halvioPlusUsedSessions } = host;
  const isArabic = useRtl();
  const isUsual = kind === 'usual';
  const chooses = isUsual || kind === 'plan' || kind === 'freeWithPlus';

  const isOffered = opening === 'usual';
  const isOneFree = isOffered && hasHalvioPlusFreeSession(host, route);

  const own = useGetDurationsByConsultantId(consultant?.id);
  const all = useGetDurations(!isUsual || isOneFree);
  const lengths = isUsual ? own : all;
  const canHavePackages = Boolean(host.canHavePackageAppointments);
  const isHalfPrice = isHalfPriceOffered(host, route);
  const packages = isOffered
    ? offeredPackages(known.data ?? [], {
        isHalfPrice,
        canHavePackages,
        recommended: route.appointmentsCount,
        isArabic,
      })
    : (known.data ?? []);

  const begun = useRef<{ duration?: BookingKind; package?: BookingKind; own?: SessionDuration }>({});
  const begin = useEffectEvent(() => {
    const given = { kind, route, halvioPlusUsedSessions };
    if (lengths.data?.length && begun.current.duration !== kind) {
      if (begun.current.duration === 'usual') begun.current.own = host.duration;
      begun.current.duration = kind;
      // Back from checkout, or from the free session, the patient's own choice is still there.
      const last = isUsual ? (begun.current.own ?? host.duration) : undefined;
      const first = last ?? firstDuration(lengths.data, given);
      if (first) host.setDuration(first);
    }
    if (packages.length && begun.current.package !== kind) {
      begun.current.package = kind;
      const first =
        isUsual && host.selectedPackage ? undefined : firstPackage(packages, given, canHavePackages);
      if (first) host.setSelectedPackage(first);
    }
  });
  useEffect(() => {
    if (chooses) begin();
  }, [chooses, kind, lengths.data, known.data]);

  const isUnknown = kind === 'transfer' && !route.appointmentData?.duration && Boolean(route.appointmentId);
  const moved = useFindAppointmentById({ appointmentId: isUnknown ? route.appointmentId : undefined });

  const needed = [lengths, known, ...(isUnknown ? [moved] : [])];
  const missing = needed.filter(({ data }) => !data || (Array.isArray(data) && !data.length));
  const isLoading = missing.length > 0;
  return {
    durations: own.data ?? [],
    packages,
    /** There is one package, and it is chosen. */
    isFixed: isHalfPrice && packages.length === 1,
    /** The membership pays for one session: the patient can take it in place of what was recommended. */
    isOneFree,
    /** Until the length of the free session has loaded, the one that was chosen before must not be booked for it. */
    hasLength: Boolean(host.duration) && !(kind === 'freeWithPlus' && isLoading),
    isLoading,
    isFailed: missing.some(({ isPending, isFetching }) => !isFetching && !isPending),
    isOffline: missing.some(({ isPaused }) => isPaused),
    retry: () => (missing.length ? missing : needed).forEach(({ refetch }) => void refetch()),
  };
}
