import { type ConsultantProfileState } from '@/consultant-profile';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { envConfig } from '@/foundation/env-config';
import {
  getCountLabel,
  getDiscountLabel,
  type SessionDuration,
  type SessionPackage,
} from '@/server/consultants';

/**
 * What is booked in the sheet. Only a usual session is chosen in full; for all others length and package are fixed, and
 * a time is all that is asked for.
 */
export type BookingKind = 'usual' | 'program' | 'transfer' | 'plan' | 'insured' | 'freeWithPlus';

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

export function bookingKind(
  state: Membership,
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
  return hasHalvioPlusFreeSession(state, route) ? 'freeWithPlus' : 'usual';
}

type Known = {
  kind: BookingKind;
  route: ConsultantProfileParams;
  halvioPlusUsedSessions: number;
};

/** The first free session of a membership is longer than the later ones. */
const freeMinutes = (used: number) => (used ? 30 : 45);
const USUAL_MINUTES = 45;

/** The length to begin with, out of those on offer; nothing where the patient has to choose. */
export function firstDuration(durations: SessionDuration[], { kind, route, ...plus }: Known) {
  const ofMinutes = (minutes: number | undefined) => durations.find(({ duration }) => duration === minutes);
  if (kind === 'plan') return ofMinutes(route.discountAppointmentsDuration);
  if (kind === 'freeWithPlus') return ofMinutes(freeMinutes(plus.halvioPlusUsedSessions));
  if (route.selectedDurationId) return durations.find(({ id }) => id === route.selectedDurationId);
  return ofMinutes(route.appointmentsDuration ?? route.discountAppointmentsDuration ?? USUAL_MINUTES);
}

/** Organisations and the guarantee pay for one session at a time. */
export const isSingleOnly = ({ organizationId, isGoldenWarranty }: ConsultantProfileParams) =>
  Boolean(organizationId || isGoldenWarranty);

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
  /** Two sessions for the price of one, and nothing else. */
  isHalfPrice: boolean;
  /** The consultant gives packages of any size. */
  canHavePackages: boolean;
  isArabic: boolean;
}

/** What a consultant offers out of the service's packages. */
export function offeredPackages(
  packages: SessionPackage[],
  { isHalfPrice, canHavePackages, isArabic }: Offer,
): SessionPackage[] {
  if (isHalfPrice) {
    return [
      {
        id: envConfig.halfDiscountPackageId,
        numberOfAppointments: 2,
        discount: 50,
        discountMethod: 'percentage',
        countLabel: getCountLabel(2, isArabic),
        discountLabel: getDiscountLabel(50, isArabic),
      },
    ];
  }
  return canHavePackages
    ? packages
    : packages.filter(({ numberOfAppointments }) => numberOfAppointments <= 2);
}
