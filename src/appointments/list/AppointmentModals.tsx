import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppointmentDetailsVerifyId, type SheetDocument } from '@/medical/documents';
import { PrescriptionDetailsModal } from '@/medical/pharmacy';
import { type DispensingOrder, getPrescriptionById } from '@/server/medical';
import { CalendarModal, sessionEntry, useCalendarEntry } from '@/shared/calendar-entry';
import { useIsUnder18 } from '@/shared/own-identity';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { InfoWindow } from '@/ui-kit/sheets/InfoWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type CardActions, type Instructions, isListInFront } from '../card/card-context';
import { RenderText } from '../details/RenderText';
import { FollowUpModal } from '../rating/FollowUpModal';
import { RateModal } from '../rating/RateModal';
import { SelectSlotModal } from '../slots/SelectSlotModal';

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
  const documents = useSheet<SheetDocument>();
  const order = useSheet<DispensingOrder | null>();
  const followUp = useSheet();
  const approval = useSheet();
  const isUnder18 = useIsUnder18();
  const underAge = useSheet();
  const { addToCalendar, calendarModal, errorModal } = useCalendarEntry();

  const openPrescription = async (_id: string) => {
    if (isUnder18) return underAge.open();
    // The way to the document needs no more than the id.
    const prescription = await getPrescriptionById(_id).catch(() => undefined);
    if (!isListInFront()) return;
    if (prescription?.dispensingOrder) return order.open(prescription.dispensingOrder);
    documents.open({
      prescription: { _id, hasDispensingOrderRequest: prescription?.hasDispensingOrderRequest },
    });
  };

  useImperativeHandle(ref, () => ({
    onPressRate: rating.open,
    onPressInstructions: instructions.open,
    onPressInsuranceAppointment: slot.open,
    onPressPrescription: openPrescription,
    addToCalendar: (appointment) => addToCalendar(sessionEntry(appointment)),
    onPressFollowUp: followUp.open,
    onPressPendingApproval: approval.open,
  }));

  return (
    <>
      <SelectSlotModal state={slot} animatedValue={animatedValue} />
      <RateModal state={rating} animatedValue={animatedValue} />
      <InstructionsModal state={instructions} animatedValue={animatedValue} />
      <AppointmentDetailsVerifyId closeToDownload state={documents} animatedValue={animatedValue} />
      <PrescriptionDetailsModal state={order} />
      <FollowUpModal state={followUp} />
      <PendingPreAuthModal state={approval} />
      <InfoWindow state={underAge} message={strings.isLessThan18ForPrescreption} />
      <CalendarModal {...calendarModal} />
      <ErrorWindow state={errorModal} />
    </>
  );
}

interface InstructionsModalProps {
  state: SheetState<Instructions>;
  animatedValue: ReportHolder;
}

/** What the consultant recommends after a session. */
function InstructionsModal({ state, animatedValue }: InstructionsModalProps) {
  return (
    <Sheet isTall state={state} title={strings.recommendation} animatedValue={animatedValue}>
      {({ text, program }: Instructions) => (
        <View {...hiddenFromRecordings} style={styles.page}>
          {program ? (
            <VariantView variant="Gray02" style={styles.program}>
              <AppText look="text" strong>
                {program.name}
              </AppText>
              <AppText look="note" variant="GrayBase">
                {program.label}
              </AppText>
            </VariantView>
          ) : null}
          <ScrollView contentContainerStyle={styles.text}>
            <RenderText text={text} />
          </ScrollView>
        </View>
      )}
    </Sheet>
  );
}

/** Says that the insurer hasn't answered yet. */
function PendingPreAuthModal({ state }: { state: SheetState }) {
  return (
    <Sheet
      state={state}
      title={strings.status2}
      action={<ActionButton btnText={strings.ok} onPress={state.onClose} />}
    >
      <AppText look="body" textAlign="center">
        {strings.pendingPreAuthMessage}
      </AppText>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  program: {
    marginHorizontal: across.edge,
    marginTop: down.close,
    padding: across.near,
    borderRadius: corner.box,
    gap: down.tight,
  },
  text: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});
