import { navigate } from '@/foundation/navigation';
import { type ScheduleSlot } from '@/foundation/schedule';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { calculateDate } from '@/shared/calendar/TimeSummary';
import { useGuestStep } from '@/shared/guest-step';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { shareWithoutTax } from '../prices';
import { TimeChoice } from './TimeChoice';

export interface SelectSlotModalProps {
  /** Of `useSheet`, opened with the insured follow-up. */
  state: SheetState<AppointmentRecord>;
  animatedValue?: ReportHolder;
}

/** Lets the patient choose when an insured follow-up takes place, and leads to checkout. */
export function SelectSlotModal({ state, animatedValue }: SelectSlotModalProps) {
  const pay = useGuestStep((appointment: AppointmentRecord, slot: ScheduleSlot, durationId: string) => {
    const { _id: appointmentId, duration = 0, insuranceRequestItem } = appointment;
    const { patientShare = 0, taxPercent = 0 } = insuranceRequestItem?.medicalService ?? {};
    state.onClose();
    navigate('payment-screen', {
      isInsuranceAppointment: true,
      appointmentId,
      duration,
      durationId,
      price: shareWithoutTax(patientShare, taxPercent),
      slot: { ...slot, dateLabel: calculateDate(slot) },
    });
  });
  return (
    <Sheet isTall state={state} title={strings.selectDate2} animatedValue={animatedValue}>
      {(appointment) => (
        <TimeChoice
          isFixed
          appointment={appointment}
          onContinue={(slot, durationId) => pay(appointment, slot, durationId)}
          onClose={state.onClose}
        />
      )}
    </Sheet>
  );
}
