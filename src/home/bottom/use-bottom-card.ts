import { useEffect, useState } from 'react';
import { useFirstTimePromo } from '@/checkout';
import { useClock } from '@/foundation/clock';
import { useIsInSaudiArabia, useTakesLong, useUserId } from '@/foundation/here';
import { sessionStart, useAppDispatch, useAppSelector } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useAppSettings } from '@/server/account';
import { asLocalText, asText, type LocalText } from '@/server/app-types';
import {
  latestPendingAppointmentKey,
  refreshAppointments,
  type SessionRecord,
  useLatestPendingAppointment,
} from '@/server/appointments';
import { ongoingEventKey, useOngoingEvent } from '@/server/events';
import { useReadAgain } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';
import { isUntaken, useAwaited } from '@/shared/sessions/awaited';
import { chooseCard, type HomeCard } from './choose-card';
import { childrenOf, useOffers } from './use-offers';

/** Milliseconds that a card waits for a more pressing one that may still come. */
const PATIENCE = 2000;

/** Invitations step back as long as a session has to be decided about. */
const useHasTransfer = () =>
  useAppSelector(({ transferAppointment: transfer }) =>
    Boolean(transfer.openTransferAppointmentModal || transfer.openSnakeBar || transfer.showActionMessage),
  );

function useGroup(isWanted: boolean) {
  const { data, isError } = useOngoingEvent(isWanted);
  useReadAgain(ongoingEventKey());
  if (!isWanted) return null;
  return data ? (data.eventSubscription?.event ?? null) : isError ? null : undefined;
}

/** What stands at the lower edge of home, and everything that it shows. `isProfileAway`: the patient wants no questions now. */
export function useBottomCard(isProfileAway: boolean) {
  const isRunning = useAppSelector(({ snackBarStatus }) => snackBarStatus.haveOngoingAppointment);
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const lacksProfile = useAppSelector(({ auth }) => !auth.user?.user?.hasBasicPatientProfileData);
  const isInviting = !useHasTransfer();
  const order = useLaboratoryOrder();
  const offers = useOffers();
  const group = useGroup(!isRunning);
  const next = useNextSession(!isRunning);
  const { vain, isGone } = useAwaited(next ? [next] : []);
  const session = next && isGone(next) ? null : next;
  const promo = useFirstTimePromo();
  const contents = {
    // Only beside a reassurance session, which can run all day, is a held one read: it lapses unless it is paid for.
    running: isRunning && !offers.held,
    // It stands above what lapses meanwhile.
    vain: offers.held ? null : (vain ?? null),
    laboratory: isRunning ? null : order,
    ...offers,
    group,
    profile: lacksProfile && isInviting && !isProfileAway && session,
    next: session,
    promo: isConnected && isInviting && promo,
    // The survey stands over the menu as well, and knows by itself whether there is one.
    survey: true,
  };
  const card = chooseCard(contents, !useTakesLong(PATIENCE, !isRunning));
  usePublished(card);
  return {
    card,
    order,
    offers,
    group,
    vain,
    session,
    asksProfile: lacksProfile && isInviting && Boolean(session),
  };
}

const prepared: (HomeCard | undefined)[] = ['laboratory', 'held', 'program', 'sessions', 'more'];
const coming: (HomeCard | undefined)[] = ['vain', 'group', 'next'];

/** The survey, which stands on other tabs too, gives way to all of them. */
function usePublished(card: HomeCard | undefined) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const isOther = prepared.includes(card) || coming.includes(card) || card === 'promo' || card === 'survey';
    dispatch(
      setSnackBarStatus({
        showHomeTreatmentPlanBanner: prepared.includes(card),
        showHomeBottomBanner: coming.includes(card),
        // Also until it is known what comes.
        havePatientProfileSnackBar: !isOther,
      }),
    );
  }, [dispatch, card]);
}

/** What was kept for a time without a connection may be over by now. */
function isOver(session: SessionRecord, now: number) {
  const start = sessionStart(session);
  return start !== undefined && start + (session.duration ?? 0) * 60_000 < now;
}

/** The session that comes next. It stays known while it is read again, and without a connection. */
function useNextSession(isWanted: boolean): SessionRecord | null | undefined {
  const { data, dataUpdatedAt, isError } = useLatestPendingAppointment(isWanted);
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const [openedAt] = useState(Date.now);
  const session = data?.result ?? undefined;
  // A session stays as long as the server names it as the next one, because it may let a patient in late.
  const isNamed = isConnected && dataUpdatedAt >= openedAt;
  const isNext = useClock((now) => session !== undefined && (isNamed || !isOver(session, now)));
  const next = isNext ? session : undefined;
  useReadAgain(latestPendingAppointmentKey());
  useChanges(next);
  if (!isWanted) return null;
  return next ?? (data || isError ? null : undefined);
}

/** A session begins, is called off, or is taken by a consultant while the patient looks at it. */
function useChanges(session: SessionRecord | undefined) {
  const userId = useUserId();
  const id = session?._id;
  const isWaiting = Boolean(session && isUntaken(session));
  useFirebaseListener(() => {
    if (!isKey(id)) return undefined;
    // The first value tells what the session was read with.
    let known: string | undefined;
    return onValue<{ status?: string }>(`appointment-status/${id}`, (node) => {
      const status = node?.status ?? '';
      if (known !== undefined && status !== known) refreshAppointments();
      known = status;
    });
  }, [id]);
  useFirebaseListener(() => {
    if (!isWaiting || !isKey(userId)) return undefined;
    return onValue<{ lastInstant?: { id?: string } }>(`patient/${userId}`, (node) => {
      if (node?.lastInstant?.id === id) refreshAppointments();
    });
  }, [userId, isWaiting, id]);
}

type LaboratoryOrder = { ziriduOrderId: string; consultantName: LocalText };

/** Laboratory tests that a consultant has asked for. The laboratory works in Saudi Arabia only. */
function useLaboratoryOrder(): LaboratoryOrder | null | undefined {
  const userId = useUserId();
  const isInReach = useIsInSaudiArabia();
  const { data: settings } = useAppSettings();
  const [node, setNode] = useState<unknown>();

  useFirebaseListener(() => {
    if (!isKey(userId) || !isInReach) return undefined;
    const end = onValue(`delegated-ziridu-order/${userId}`, setNode);
    return () => {
      end();
      setNode(undefined);
    };
  }, [userId, isInReach]);

  if (!isInReach || settings?.enableZiridu === false) return null;
  if (node === undefined || !settings) return undefined;
  const [first] = childrenOf(node);
  const ziriduOrderId = asText(first?.entry.order);
  return ziriduOrderId ? { ziriduOrderId, consultantName: asLocalText(first?.entry.consultantName) } : null;
}
