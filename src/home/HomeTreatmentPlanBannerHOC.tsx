import { useEffect, useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { ADDITIONAL, type Offer, type OfferedPackage } from '@/appointments/offers/plan-offer';
import { HomeBookedAppointmentBanner } from '@/appointments/offers/HomeBookedAppointmentBanner';
import { HomeTreatmentPlanBanner } from '@/appointments/offers/HomeTreatmentPlanBanner';
import { type HeldAppointment } from '@/appointments/offers/held-session';
import { useRecommendedProgram } from '@/appointments/offers/use-recommended-program';
import { useAppDispatch } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { useAppointmentById, useSuggestedTreatmentPlan } from '@/server/appointments';
import { useConsultantProfile, usePackages } from '@/server/consultants';
import { useLiveOffers } from './use-live-offers';

interface HomeTreatmentPlanBannerHOCProps {
  /** Receives the room that the folded banner takes. */
  treatmentPlanBannerHeight: SharedValue<number>;
}

type Query = { isError: boolean; isFetching: boolean; isPaused: boolean };

/** Something that is read again isn't offered meanwhile: it may have changed. */
const isSettled = ({ isError, isFetching, isPaused }: Query) => !isError && !isFetching && !isPaused;

/** One of the things that consultants have prepared for the patient: a held session first, then a plan. */
export function HomeTreatmentPlanBannerHOC({ treatmentPlanBannerHeight }: HomeTreatmentPlanBannerHOCProps) {
  const { held, plan, more } = useLiveOffers();
  const session = useHeldSession(held);
  const packages = usePackages(Boolean(plan || more)).data;
  const program = useRecommendedProgram(plan?.programId);
  const suggested = useSuggestedTreatmentPlan(plan?.id);
  const sessions = useMoreSessions(more, packages);
  const suggestedPlan = suggested.data?.consultantTreatmentPlan;
  const isPlanReady = Boolean(packages && suggestedPlan && !suggestedPlan.programId) && isSettled(suggested);

  const isShown = Boolean(session || (plan?.programId && program.data) || isPlanReady || sessions);
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isShown) treatmentPlanBannerHeight.set(0);
    dispatch(setSnackBarStatus({ showHomeTreatmentPlanBanner: isShown }));
  }, [dispatch, isShown, treatmentPlanBannerHeight]);

  const shared = { treatmentPlanBannerHeight };
  if (session) {
    return (
      <HomeBookedAppointmentBanner key={session.appointment._id} {...shared} BookedAppointment={session} />
    );
  }
  if (plan?.programId && program.data) {
    const data = suggestedPlan ? { consultantTreatmentPlan: suggestedPlan } : undefined;
    return (
      <HomeTreatmentPlanBanner
        key={plan.id}
        {...shared}
        program={program.data}
        programTreatmentPlanId={plan.id}
        data={data}
      />
    );
  }
  if (isPlanReady && suggestedPlan && packages) {
    return (
      <HomeTreatmentPlanBanner
        key={suggestedPlan._id}
        {...shared}
        data={{ consultantTreatmentPlan: suggestedPlan }}
        packages={packages.filter(
          ({ numberOfAppointments }) => numberOfAppointments === suggestedPlan.appointmentsCount,
        )}
      />
    );
  }
  return sessions ? <HomeTreatmentPlanBanner key={ADDITIONAL} {...shared} {...sessions} /> : null;
}

/** Read anew for each hold. What is on screen stays while the same record is read once more. */
function useHeldSession(held: ReturnType<typeof useLiveOffers>['held']): HeldAppointment | undefined {
  const appointment = useAppointmentById(held?.appointmentId);
  const { data: consultant } = useConsultantProfile(held?.consultantId);
  const [shownFor, setShownFor] = useState<string>();
  const isReady = Boolean(held && consultant && appointment.data) && !appointment.isError;
  if (isReady && shownFor !== held?.appointmentId && isSettled(appointment)) {
    setShownFor(held?.appointmentId);
  }
  if (!held || !consultant || !appointment.data || !isReady || shownFor !== held.appointmentId)
    return undefined;
  return { _id: 'booked-appointment', appointment: appointment.data, consultant, endDate: held.endsAt };
}

/** Minutes of a session that a consultant offers besides. */
const USUAL = 45;

function useMoreSessions(
  more: ReturnType<typeof useLiveOffers>['more'],
  packages: OfferedPackage[] | undefined,
): { data: Offer; packages: OfferedPackage[] } | undefined {
  const { data: consultant } = useConsultantProfile(more?.consultantId);
  if (!more || !consultant || !packages) return undefined;
  return {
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
