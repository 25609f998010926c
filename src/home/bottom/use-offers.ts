import { useState } from 'react';
import {
  ADDITIONAL,
  type HeldAppointment,
  type Offer,
  type OfferedPackage,
  useRecommendedProgram,
} from '@/appointments/offers';
import { useAppointmentById, useSuggestedTreatmentPlan } from '@/server/appointments';
import { useConsultantProfile, usePackages } from '@/server/consultants';
import { type ProgramRecord } from '@/server/programs';
import { useLiveOffers } from './use-live-offers';

/** What the card of a plan shows. */
export type PlanCard = {
  id: string;
  data: Offer | undefined;
  packages?: OfferedPackage[];
  program?: ProgramRecord;
  programTreatmentPlanId?: string;
};

type Live = ReturnType<typeof useLiveOffers>;
type Asked<Content> = Content | null | undefined;
type Query = { isError: boolean; isFetching: boolean; isPaused: boolean };

/**
 * The cards that consultants have prepared for the patient, with all that they show: `null` where there is none,
 * `undefined` while it is still being read.
 */
export function useOffers() {
  const { held, plan, more } = useLiveOffers();
  const packages = usePackages(Boolean(plan || more));
  const offered = packages.isError ? null : packages.data;
  return {
    held: useHeldSession(held),
    ...usePlan(plan, offered),
    more: useMoreSessions(more, offered),
  };
}

/** Read anew for each hold. What is on screen stays while the same record is read once more. */
function useHeldSession(held: Live['held']): Asked<HeldAppointment> {
  const appointment = useAppointmentById(held?.appointmentId);
  const consultant = useConsultantProfile(held?.consultantId);
  const [shownFor, setShownFor] = useState<string>();
  if (held && held.appointmentId !== shownFor && appointment.data && isSettled(appointment)) {
    setShownFor(held.appointmentId);
  }
  if (!held) return held;
  if (appointment.isError || (consultant.isError && !consultant.data)) return null;
  if (!consultant.data || !appointment.data || shownFor !== held.appointmentId) return undefined;
  return {
    _id: 'booked-appointment',
    appointment: appointment.data,
    consultant: consultant.data,
    endDate: held.endsAt,
  };
}

const isSettled = ({ isError, isFetching, isPaused }: Query) => !isError && !isFetching && !isPaused;

/** A plan recommends a program or a number of sessions. */
function usePlan(
  plan: Live['plan'],
  packages: Asked<OfferedPackage[]>,
): { program: Asked<PlanCard>; sessions: Asked<PlanCard> } {
  const program = useRecommendedProgram(plan?.programId);
  const suggested = useSuggestedTreatmentPlan(plan?.id);
  if (!plan) return { program: plan, sessions: plan };
  const details = suggested.data?.consultantTreatmentPlan;
  const data = details ? { consultantTreatmentPlan: details } : undefined;
  if (plan.programId) {
    const card = program.data && {
      id: plan.id,
      data,
      program: program.data,
      programTreatmentPlanId: plan.id,
    };
    return { program: card ?? (program.isError ? null : undefined), sessions: null };
  }
  if (packages === null || suggested.isError || details?.programId || (suggested.data && !details)) {
    return { program: null, sessions: null };
  }
  const counted = packages?.filter((one) => one.numberOfAppointments === details?.appointmentsCount);
  return { program: null, sessions: data && counted && { id: plan.id, data, packages: counted } };
}

/** Minutes of a session that a consultant offers besides. */
const USUAL = 45;

function useMoreSessions(more: Live['more'], packages: Asked<OfferedPackage[]>): Asked<PlanCard> {
  const { data: consultant, isError } = useConsultantProfile(more?.consultantId);
  if (!more) return more;
  if (!consultant || !packages) return isError || packages === null ? null : undefined;
  return {
    id: ADDITIONAL,
    data: {
      consultantTreatmentPlan: {
        _id: ADDITIONAL,
        consultant: { ...consultant, cost: consultant.costValue },
        appointmentsDuration: USUAL,
        endDate: more.endsAt,
      },
    },
    packages: packages
      .map((one) => ({ ...one, selected: one.numberOfAppointments === 4 }))
      .toSorted((a, b) => b.numberOfAppointments - a.numberOfAppointments),
  };
}
