import { useState } from 'react';
import { navigate } from '@/foundation/navigation';
import { type ScheduleSlot } from '@/foundation/schedule';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { textOf } from '@/server/app-types';
import { pictureAddress } from '@/server/consultants';
import { calculateDate } from '@/shared/calendar/TimeSummary';
import { useGuestStep } from '@/shared/guest-step';
import { shareWithoutTax } from '@/shared/price/session-price';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { TimeChoice } from './TimeChoice';

interface SelectSlotModalProps {
  /** Of `useSheet`, opened with the insured follow-up. */
  state: SheetState<AppointmentRecord>;
  animatedValue?: ReportHolder;
}

const consultantOf = ({ consultant }: AppointmentRecord) =>
  consultant
    ? {
        id: consultant._id,
        name: textOf(consultant.nameV2) || consultant.name,
        profileImage: pictureAddress(consultant.profile_image ?? ''),
        profileImageHash: consultant.profile_image_hash,
      }
    : undefined;

/** Lets the patient choose when an insured follow-up takes place, and leads to checkout. */
export function SelectSlotModal({ state, animatedValue }: SelectSlotModalProps) {
  const pay = useGuestStep((appointment: AppointmentRecord, slot: ScheduleSlot, durationId: string) => {
    const { _id: appointmentId, duration = 0, insuranceRequestItem } = appointment;
    // The share stands in the request or in the service that it is for. Without one checkout stops: the session isn't free.
    const { patientShare = NaN, taxPercent = 0 } = {
      ...insuranceRequestItem?.medicalService,
      ...insuranceRequestItem,
    };
    state.onClose();
    navigate('payment-screen', {
      isInsuranceAppointment: true,
      appointmentId,
      duration,
      durationId,
      price: shareWithoutTax(patientShare, taxPercent),
      slot: { ...slot, dateLabel: calculateDate(slot) },
      consultant: consultantOf(appointment),
    });
  });
  const [chosen, setChosen] = useState<{ appointmentId: string; slot?: ScheduleSlot }>();
  return (
    <Sheet isTall state={state} title={strings.selectDate2} animatedValue={animatedValue}>
      {(appointment) => (
        <TimeChoice
          isFixed
          appointment={appointment}
          slot={chosen?.appointmentId === appointment._id ? chosen.slot : undefined}
          setSlot={(slot) => setChosen({ appointmentId: appointment._id, slot })}
          onContinue={(slot, durationId) => pay(appointment, slot, durationId)}
          onClose={state.onClose}
        />
      )}
    </Sheet>
  );
}
