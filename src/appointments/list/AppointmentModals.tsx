import { type Ref, useImperativeHandle } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { calculateSharedKey } from '@/chat';
import { navigate } from '@/foundation/navigation';
import { type AppointmentRecord, store } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { strings } from '@/foundation/strings';
import { AppointmentDetailsVerifyId, PrescriptionDetailsModal } from '@/medical/documents';
import { type DispensingOrder, getPrescriptionById } from '@/server/medical';
import { checkIfUserLessThan18year } from '@/server/session';
import { CalendarModal } from '@/shared/calendar-entry/CalendarModal';
import { sessionEntry } from '@/shared/calendar-entry/session-entry';
import { useCalendarEntry } from '@/shared/calendar-entry/use-calendar-entry';
import { AppInfoModal } from '@/ui-kit/sheets/AppInfoModal';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { PendingPreAuthModal } from '../card/PendingPreAuthModal';
import { FollowUpModal } from '../rating/FollowUpModal';
import { RateModal } from '../rating/RateModal';
import { SelectSlotModal } from '../slots/SelectSlotModal';
import { type CardActions, type Instructions } from './card-actions';
import { InstructionsModal } from './InstructionsModal';
import { isListInFront } from './is-list-in-front';

async function openChat(appointment: AppointmentRecord) {
  const { _id, consultant } = appointment;
  if (!_id || !consultant?._id || !isListInFront()) return;
  const consultantId = consultant._id;
  const sharedKey = (await calculateSharedKey(consultantId)) ?? undefined;
  // A second tap has opened it, or the patient has gone somewhere else.
  if (!isListInFront()) return;
  void store.dispatch(setCurrentAppointment(appointment));
  navigate('chat-screen', { appointmentId: _id, consultantId, sharedKey });
}

interface AppointmentModalsProps {
  ref: Ref<CardActions>;
  /** Receives how far a tall sheet is open. */
  animatedValue: SharedValue<number>;
}

/** All that the cards open over the list. It stands apart from the list, which a sheet doesn't draw again. */
export function AppointmentModals({ ref, animatedValue }: AppointmentModalsProps) {
  const slot = useSheet<AppointmentRecord>();
  const rating = useSheet<AppointmentRecord>();
  const instructions = useSheet<Instructions>();
  const documents = useSheet<{ _id: string; hasDispensingOrderRequest?: boolean }>();
  const order = useSheet<DispensingOrder>();
  const followUp = useSheet();
  const approval = useSheet();
  const underAge = useSheet();
  const { addToCalendar, calendarModal, errorModal } = useCalendarEntry();

  const openPrescription = async (_id: string) => {
    const { date_of_birth, nationalId, isYaqeenVerified } = store.getState().auth.user?.user ?? {};
    if (checkIfUserLessThan18year(date_of_birth, nationalId, isYaqeenVerified)) return underAge.open();
    // The way to the document needs no more than the id.
    const prescription = await getPrescriptionById(_id).catch(() => undefined);
    if (!isListInFront()) return;
    if (prescription?.dispensingOrder) return order.open(prescription.dispensingOrder);
    documents.open({ _id, hasDispensingOrderRequest: prescription?.hasDispensingOrderRequest });
  };

  useImperativeHandle(ref, () => ({
    onPressMessages: openChat,
    onPressRate: rating.open,
    onPressInstructions: instructions.open,
    onPressInsuranceAppointment: slot.open,
    onPressPrescription: openPrescription,
    addToCalendar: async (appointment) => {
      const entry = sessionEntry(appointment);
      if (entry) await addToCalendar(entry);
    },
    onPressFollowUp: followUp.open,
    onPressPendingApproval: approval.open,
  }));

  return (
    <>
      <SelectSlotModal state={slot} animatedValue={animatedValue} />
      <RateModal state={rating} animatedValue={animatedValue} />
      <InstructionsModal state={instructions} animatedValue={animatedValue} />
      <AppointmentDetailsVerifyId state={documents} animatedValue={animatedValue} />
      <PrescriptionDetailsModal state={order} />
      <FollowUpModal state={followUp} />
      <PendingPreAuthModal state={approval} />
      {underAge.visible ? (
        <SheetWindow onRequestClose={underAge.onClose}>
          <AppInfoModal {...underAge} message={strings.isLessThan18ForPrescreption} />
        </SheetWindow>
      ) : null}
      <CalendarModal {...calendarModal} />
      {errorModal.visible ? <ErrorWindow {...errorModal} /> : null}
    </>
  );
}
