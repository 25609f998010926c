import { useEffect, useState } from 'react';
import { serverNow } from '@/foundation/server-time';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { setAvalibleTreatmentPlans } from '@/foundation/store/slices/utils';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { asMoment, asNumber, asRecord, asText } from '@/server/app-types';
import { suggestedTreatmentPlanKey } from '@/server/appointments';
import { queryClient } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';

type Ending = { endsAt: number };
type HeldOffer = Ending & { consultantId: string; appointmentId: string };
type PlanOffer = Ending & { id: string; programId: string | undefined };
type MoreOffer = Ending & { consultantId: string };

const entriesOf = (node: unknown) =>
  Object.entries(asRecord(node)).map(([id, entry]) => ({ id, entry: asRecord(entry) }));

/** The newest plan whose offer still stands. */
export function newestPlan(node: unknown, now = serverNow()): PlanOffer | undefined {
  return entriesOf(node)
    .map(({ id, entry }) => ({
      id,
      programId: asText(entry.programId) || undefined,
      createdAt: asNumber(entry.createdAt),
      endsAt: asMoment(entry.endDate) ?? 0,
    }))
    .filter(({ endsAt }) => endsAt > now)
    .toSorted((a, b) => b.createdAt - a.createdAt)[0];
}

/** Of several sessions that are held the one that was entered last. */
export function nextHeld(node: unknown, now = serverNow()): HeldOffer | undefined {
  return entriesOf(node)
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

/**
 * What consultants offer the patient right now: `null` where there is nothing, `undefined` until that is known.
 * Whatever ends goes at that moment, and the next one follows.
 */
export function useLiveOffers() {
  const userId = useUserId();
  const isInSession = useAppSelector((state) => state.snackBarStatus.haveOngoingAppointment);
  const dispatch = useAppDispatch();
  const [nodes, setNodes] = useState<Nodes>({});
  const [now, setNow] = useState(serverNow);

  useFirebaseListener(() => {
    if (!isKey(userId) || isInSession) return undefined;
    const follow = (name: keyof Nodes, path: string) =>
      onValue(`${path}/${userId}`, (node) => {
        setNow(serverNow());
        setNodes((before) => ({ ...before, [name]: node }));
        if (name !== 'plans') return;
        dispatch(setAvalibleTreatmentPlans(Object.keys(asRecord(node))));
        // The offer of a plan may have been extended.
        void queryClient.invalidateQueries({ queryKey: suggestedTreatmentPlanKey() });
      });
    const ends = [
      follow('plans', 'treatment-plans'),
      follow('more', 'additional-appointments'),
      follow('held', 'delegated-appointments'),
    ];
    return () => {
      ends.forEach((end) => end());
      setNodes({});
    };
  }, [userId, isInSession]);

  const offers = {
    held: offerIn(nodes.held, nextHeld, now),
    plan: offerIn(nodes.plans, newestPlan, now),
    more: offerIn(nodes.more, moreSessions, now),
  };
  const end = Math.min(...Object.values(offers).map((offer) => offer?.endsAt ?? Infinity));
  useEffect(() => {
    if (end === Infinity) return undefined;
    // Longer than this no timer waits; the next one goes on from there.
    const timer = setTimeout(() => setNow(serverNow()), Math.min(Math.max(end - serverNow(), 0), 3_600_000));
    return () => clearTimeout(timer);
  }, [end, now]);
  return offers;
}
