import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { useAppActive } from '@/foundation/app-active';
import { useAfter, usePatient } from '@/foundation/here';
import { useIsInFront } from '@/foundation/navigation/hooks';
import { isWindowOpen, onWindowsChange } from '@/foundation/navigation/open-windows';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { useWeekOfMoods } from '@/mood/home';
import { useHalvioPlusSubscription } from '@/server/membership';
import { startOfDay, useToday } from '@/shared/calendar/days';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { HalvioPlusOfferModal } from './HalvioPlusOfferModal';
import { useIsPlusOffered } from './use-is-plus-offered';

/** Milliseconds in front without a break, after which the offer comes. */
const WAIT = 30_000;

/** Nobody who has noted a bad mood today is sold anything while the app runs. Undefined until the moods are known. */
function useHasBadDay() {
  const { week, isComing } = useWeekOfMoods();
  const midnight = startOfDay(useToday()).getTime();
  const isBad = week.some(({ date, mood }) => date >= midnight && mood.rank < 0);
  const [wasBad, setWasBad] = useState(isBad);
  if (isBad && !wasBad) setWasBad(true);
  return isComing ? undefined : wasBad;
}

/**
 * Offers the membership once: to those who haven't paid for a session yet, and to those who have given five
 * stars.
 */
export default function HalvioPlusOfferModalHOC() {
  const dispatch = useAppDispatch();
  const { display: wasShown, have5StarRate } = useAppSelector((state) => state.halvioPlusModal);
  const isActive = useAppActive();
  const isInFront = useIsInFront();
  // Somebody may be writing there how they feel.
  const isCovered = useSyncExternalStore(onWindowsChange, isWindowOpen, isWindowOpen);
  const [hasWaited, setHasWaited] = useState(false);
  const isWaiting = isActive && isInFront && !isCovered && !hasWaited;
  useAfter(isWaiting ? WAIT : undefined, () => setHasWaited(true));
  const isNew = !usePatient()?.firstPaidAppointment;
  // What was known at the last visit may no longer be so: nothing opens by itself before the server has answered.
  const { isFetching } = useHalvioPlusSubscription();
  const hasBadDay = useHasBadDay();
  const isOffered = useIsPlusOffered() && !isFetching && hasBadDay === false;
  const isWanted = isOffered && !wasShown && (have5StarRate || (hasWaited && isNew));

  const sheet = useQueuedSheet();
  const follow = useEffectEvent(() => {
    if (isWanted) sheet.open();
    // One that is open already closes by itself, and leads on from there.
    else if (!sheet.visible) sheet.close();
  });
  useEffect(() => follow(), [isWanted]);

  // Noted at once: another screen may lie over the sheet before it has slid out.
  const close = (afterwards?: () => void) => {
    dispatch({ type: 'set-halvio-plus-modal-show', payload: true });
    sheet.close(afterwards);
  };
  return <HalvioPlusOfferModal inHomeScreen state={{ ...sheet, close, onClose: () => close() }} />;
}
