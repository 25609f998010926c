import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useUserId } from '@/foundation/here';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import {
  transferAppointmentManagement,
  type TransferModelEntry,
} from '@/foundation/store/slices/transfer-appointment';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useFirebaseListener } from '@/server/realtime';
import { newestOf, offerKey, readOffers } from './transfer-offers';
import { useOfferRecords } from './use-offer-records';

/** Follows the sessions that are to move to another consultant, and has home ask the patient about the newest one. */
export function TransferAppointmentManagementHOC() {
  const userId = useUserId();
  return isKey(userId) ? <Offers key={userId} userId={userId} /> : null;
}

const none = {
  transferAppointmentList: [],
  currentTransferAppointment: {},
  openTransferAppointmentModal: false,
  openSnakeBar: false,
};

function Offers({ userId }: { userId: string }) {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.transferAppointment.openTransferAppointmentModal);
  const current = useAppSelector((state) => state.transferAppointment.currentTransferAppointment);
  const [offers, setOffers] = useState<TransferModelEntry[]>();
  useFirebaseListener(
    () => onValue(`transferModel/${userId}`, (node) => setOffers(readOffers(node))),
    [userId],
  );

  const choose = useEffectEvent(() => {
    const newest = newestOf(offers ?? []);
    if (!offers) return;
    if (!newest) {
      dispatch(transferAppointmentManagement(none));
      return;
    }
    // What the patient is reading stays, as long as it can still be answered.
    const isStillOffered = offers.some((offer) => offerKey(offer) === offerKey(current));
    if ((isOpen && isStillOffered) || offerKey(newest) === offerKey(current)) {
      dispatch(transferAppointmentManagement({ transferAppointmentList: offers }));
      return;
    }
    dispatch(
      transferAppointmentManagement({
        ...none,
        transferAppointmentList: offers,
        currentTransferAppointment: newest,
      }),
    );
  });
  useEffect(() => choose(), [offers, isOpen]);

  const key = offerKey(current);
  const { records, hasFailed } = useOfferRecords(current);
  const isReady = Boolean(records);
  const shown = useRef('');
  const show = useEffectEvent(() => {
    if (shown.current === key) return;
    // An offer that comes back is asked about again.
    shown.current = '';
    if (!key) return;
    if (records) {
      // Everything at once: the sheet is complete when it comes.
      shown.current = key;
      dispatch(
        transferAppointmentManagement({
          ...records,
          openTransferAppointmentModal: true,
          openSnakeBar: false,
        }),
      );
    } else if (hasFailed) dispatch(transferAppointmentManagement({ openSnakeBar: true }));
  });
  useEffect(() => show(), [key, isReady, hasFailed]);
  return null;
}
