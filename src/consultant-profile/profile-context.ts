import { defineContext } from '@/foundation/define-context';
import { type ScheduleSlot } from '@/foundation/schedule';
import { type useMyAppointmentsCount } from '@/server/appointments';
import {
  type ConsultantProfile,
  type SessionDuration,
  type SessionPackage,
  type SortType,
  type useConsultantReviews,
  type useConsultantSchedule,
  type usePackages,
} from '@/server/consultants';
import { type VerifyIdentity } from '@/sign-in';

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
