import { useState } from 'react';
import { serverNow } from '@/foundation/server-time';
import { type AppointmentRecord, type PatientUser } from '@/foundation/store';
import { signedInPatient, useTimer } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { ageOf } from '@/foundation/text';
import { errorText } from '@/server/failures';
import { useMedicalReportRequest } from '@/server/medical';
import { locked, useLocked } from '@/foundation/locked';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/** Phones show one window at a time: the menu has to be gone first. */
const AFTER_MENU = 400;

/** Asks for a medical report of the session, and tells what has become of it. */
export function useReportRequest(appointment: AppointmentRecord, closeMenu: () => void) {
  const request = useMedicalReportRequest({ appointmentId: appointment._id });
  const lock = `medical-report/${appointment._id}`;
  const isBusy = useLocked(lock);
  const outcome = useSheet<string>();
  const [identity, setIdentity] = useState({ isWanted: false, show: false });
  const timer = useTimer();

  const afterMenu = (open: () => void) => {
    closeMenu();
    timer.start(open, AFTER_MENU);
  };
  const tell = (text: string) => afterMenu(() => outcome.open(text));

  const ask = () => {
    // As it is now: the identity may have been given a moment ago.
    const patient = signedInPatient();
    if (!patient || isBusy) return;
    const refusal = reportRefusal(patient, appointment);
    if (refusal === 'identity') return afterMenu(() => setIdentity({ isWanted: true, show: true }));
    if (refusal) return tell(strings[refusal]);
    void locked(lock, () =>
      request.mutateAsync().then(
        () => tell(strings.requestSuccessfullySent),
        (failure: unknown) => tell(errorText(failure)),
      ),
    );
  };

  return {
    ask,
    isBusy,
    outcome,
    identity: {
      ...identity,
      setShow: (show: boolean) => setIdentity({ isWanted: true, show }),
      // Goes on with what the patient had asked for.
      onFinishVerify: () => {
        if (signedInPatient()?.nationalId) ask();
      },
    },
  };
}

const DAY = 86_400_000;

type Patient = Pick<PatientUser, 'nationalId' | 'date_of_birth'>;
type Session = Pick<AppointmentRecord, 'id' | 'completed_at' | 'duration' | 'firstCompletedPaidAppointment'>;

/** Names the text that says why there is no medical report of a session, or "identity" while the patient has none. */
export function reportRefusal(patient: Patient, appointment: Session, now = serverNow()) {
  const { id, completed_at = now, duration = Infinity, firstCompletedPaidAppointment } = appointment;
  if (!patient.nationalId) return 'identity';
  if ((ageOf(patient.date_of_birth, new Date(now)) ?? 18) < 18) return 'sorryLessThan18Age';
  if (now - completed_at >= 30 * DAY) return 'sorryMore30Days';
  if (id !== undefined && id === firstCompletedPaidAppointment && duration < 45) {
    return 'sorrylessThan45Mins';
  }
  return undefined;
}
