import { useEffect, useState } from 'react';
import { useFirstTimePromo } from '@/checkout';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { useOngoingEvent } from '@/server/events';
import { chooseCard, type HomeCard } from './choose-card';
import { OngoingSupportGroup, ZiriduMedicalTestBottomSheet } from './later-cards';
import { useLaboratoryOrder } from './use-laboratory-order';
import { useNextSession } from './use-next-session';
import { useOffers } from './use-offers';

/** Milliseconds that a card waits for a more pressing one that may still come. */
const PATIENCE = 2000;

/** Whether the patient can still wait for answers. It begins anew with the end of a session. */
function usePatience(isAsking: boolean) {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!isAsking) return undefined;
    const timer = setTimeout(setIsOver, PATIENCE, true);
    return () => {
      clearTimeout(timer);
      setIsOver(false);
    };
  }, [isAsking]);
  return !isOver;
}

/** Invitations step back as long as a session has to be decided about. */
const useHasTransfer = () =>
  useAppSelector(({ transferAppointment: transfer }) =>
    Boolean(transfer.openTransferAppointmentModal || transfer.openSnakeBar || transfer.showActionMessage),
  );

function useGroup(isWanted: boolean) {
  const { data, isError } = useOngoingEvent(isWanted);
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
  const group = useGroup(Boolean(OngoingSupportGroup) && !isRunning);
  const session = useNextSession(!isRunning);
  const promo = useFirstTimePromo();
  const contents = {
    running: isRunning,
    laboratory: ZiriduMedicalTestBottomSheet ? order : null,
    ...offers,
    group,
    profile: lacksProfile && isInviting && !isProfileAway && session,
    next: session,
    promo: isConnected && isInviting && promo,
    // It stands over the menu as well, and knows by itself whether there is one.
    survey: true,
  };
  const card = chooseCard(contents, usePatience(!isRunning));
  usePublished(card);
  return { card, order, offers, group, session, asksProfile: lacksProfile && isInviting && Boolean(session) };
}

const prepared: (HomeCard | undefined)[] = ['laboratory', 'held', 'program', 'sessions', 'more'];
const coming: (HomeCard | undefined)[] = ['group', 'next'];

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
