import { useEffect, useState } from 'react';
import { ADDITIONAL, type HeldAppointment, type Offer, type OfferedPackage } from '@/appointments/offers';
import { useUserId } from '@/foundation/here';
import { atServerTime, serverNow } from '@/foundation/server-time';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { setAvalibleTreatmentPlans } from '@/foundation/store/slices/utils';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asMoment, asNumber, asRecord, asText } from '@/server/app-types';
import {
  suggestedTreatmentPlanKey,
  useAppointmentById,
  useAppointments,
  useSuggestedTreatmentPlan,
} from '@/server/appointments';
import { useConsultantProfile, usePackages } from '@/server/consultants';
import { type ProgramRecord, useProgramRecord } from '@/server/programs';
import { queryClient } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';

/** What the card of a plan shows. */
type PlanCardContents = {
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

/** Read again for each hold. What is on screen stays while the same record is read once more. */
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
): { program: Asked<PlanCardContents>; sessions: Asked<PlanCardContents> } {
  const program = useProgramRecord(plan?.programId);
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

function useMoreSessions(more: Live['more'], packages: Asked<OfferedPackage[]>): Asked<PlanCardContents> {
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

type Ending = { endsAt: number };
type HeldOffer = Ending & { consultantId: string; appointmentId: string };
type PlanOffer = Ending & { id: string; programId: string | undefined };
type MoreOffer = Ending & { consultantId: string };

/** What stands below a node. The database gives a list, with gaps, where the keys are small numbers. */
export const childrenOf = (node: unknown) =>
  Object.entries(typeof node === 'object' && node ? node : {}).flatMap(([id, entry]) =>
    entry ? { id, entry: asRecord(entry) } : [],
  );

/** The newest plan whose offer still stands. */
export function newestPlan(node: unknown, now = serverNow()): PlanOffer | undefined {
  return childrenOf(node)
    .map(({ id, entry }) => ({
      id,
      programId: asText(entry.programId) || undefined,
      createdAt: asNumber(entry.createdAt),
      endsAt: asMoment(entry.endDate) ?? 0,
    }))
    .filter(({ endsAt }) => endsAt > now)
    .toSorted((a, b) => b.createdAt - a.createdAt)[0];
}

/** The held session. Of several it is the one that was entered last. */
export function nextHeld(node: unknown, now = serverNow()): HeldOffer | undefined {
  return childrenOf(node)
    .map(({ entry }) => ({
      consultantId: asText(entry.consultant),
      appointmentId: asText(entry.appointment),
      endsAt: asMoment(entry.expiresAt) ?? 0,
    }))
    .findLast(({ consultantId, appointmentId, endsAt }) => consultantId && appointmentId && endsAt > now);
}

function moreSessions(node: unknown, now: number): MoreOffer | undefined {
  const { consultant, offerEndDate } = asRecord(node);
  const endsAt = asMoment(offerEndDate) ?? 0;
  return consultant && endsAt > now ? { consultantId: asText(consultant), endsAt } : undefined;
}

type Nodes = { plans?: unknown; more?: unknown; held?: unknown };

const offerIn = <Offer>(
  node: unknown,
  read: (node: unknown, now: number) => Offer | undefined,
  now: number,
) => (node === undefined ? undefined : (read(node, now) ?? null));

/** Asks nothing itself: the card of the running session reads it. */
const useIsInReassurance = () =>
  Boolean(useAppointments('on-going', 1, false).data?.data[0]?.isVelmorAppointment);

/**
 * What consultants offer the patient right now: `null` where there is nothing, `undefined` until that is known.
 * Whatever ends goes at that moment, and the next one follows. While a session runs nothing is offered;
 * only a reassurance session, which can run all day, lets held ones through.
 */
function useLiveOffers() {
  const userId = useUserId();
  const isInSession = useAppSelector((state) => state.snackBarStatus.haveOngoingAppointment);
  const mayOfferHeld = useIsInReassurance() || !isInSession;
  const dispatch = useAppDispatch();
  const [nodes, setNodes] = useState<Nodes>({});
  const [now, setNow] = useState(serverNow);

  useFirebaseListener(() => {
    if (!isKey(userId) || !mayOfferHeld) return undefined;
    const follow = (name: keyof Nodes, path: string) =>
      onValue(`${path}/${userId}`, (node) => {
        setNow(serverNow());
        setNodes((before) => ({ ...before, [name]: node }));
        if (name !== 'plans') return;
        dispatch(setAvalibleTreatmentPlans(childrenOf(node).map(({ id }) => id)));
        // The offer of a plan may have been extended.
        void queryClient.invalidateQueries({ queryKey: suggestedTreatmentPlanKey() });
      });
    const ends = [follow('held', 'delegated-appointments')];
    if (!isInSession) {
      ends.push(follow('plans', 'treatment-plans'), follow('more', 'additional-appointments'));
    }
    return () => {
      ends.forEach((end) => end());
      setNodes({});
    };
  }, [userId, isInSession, mayOfferHeld]);

  const offers = {
    held: offerIn(nodes.held, nextHeld, now),
    plan: offerIn(nodes.plans, newestPlan, now),
    more: offerIn(nodes.more, moreSessions, now),
  };
  const end = Math.min(...Object.values(offers).map((offer) => offer?.endsAt ?? Infinity));
  useEffect(() => (end === Infinity ? undefined : atServerTime(end, () => setNow(serverNow()))), [end, now]);
  return offers;
}
