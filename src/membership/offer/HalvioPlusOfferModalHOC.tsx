import { useEffect, useEffectEvent, useState } from 'react';
import { useAfter, usePatient } from '@/foundation/here';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { useHalvioPlusSubscription } from '@/server/membership';
import { useAppActive } from '@/shared/conversation/use-app-active';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { HalvioPlusOfferModal } from './HalvioPlusOfferModal';
import { useIsPlusOffered } from './use-is-plus-offered';

/** Milliseconds in front without a break, after which the offer comes. */
const WAIT = 30_000;

/** Offers the membership once: to those who haven't paid for a session yet, and to whoever has given five stars. */
export default function HalvioPlusOfferModalHOC() {
  const dispatch = useAppDispatch();
  const { display: wasShown, have5StarRate } = useAppSelector((state) => state.halvioPlusModal);
  const isActive = useAppActive();
  const [hasWaited, setHasWaited] = useState(false);
  useAfter(isActive && !hasWaited ? WAIT : undefined, () => setHasWaited(true));
  const isNew = !usePatient()?.firstPaidAppointment;
  // What was known at the last visit may no longer be so: nothing opens by itself before the server has answered.
  const { isFetching } = useHalvioPlusSubscription();
  const isOffered = useIsPlusOffered() && !isFetching;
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
