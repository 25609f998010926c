import { useEffect, useRef } from 'react';
import { serverNow } from '@/foundation/server-time';
import { type AppointmentRecord } from '@/foundation/store';
import { pause, signedInPatient, useTimer } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { writeErrorText } from '@/server/failures';
import { useMedicalReportRequest } from '@/server/medical';
import { useIsUnder18 } from '@/shared/own-identity';
import { locked, useLocked } from '@/foundation/locked';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/** Phones show one window at a time: the menu has to be gone first. */
const AFTER_MENU = 400;

/** Milliseconds that the patient's birth date may take until it can be read. */
const PATIENCE = 2000;

/** Asks for a medical report of the session, and tells what has become of it. */
export function useReportRequest(appointment: AppointmentRecord, closeMenu: () => void) {
  const request = useMedicalReportRequest({ appointmentId: appointment._id });
  const lock = `medical-report/${appointment._id}`;
  const isBusy = useLocked(lock);
  const outcome = useSheet<string>();
  const identity = useSheet();
  const timer = useTimer();
  const isUnder18 = useIsUnder18();
  const latest = useRef(isUnder18);
  useEffect(() => {
    latest.current = isUnder18;
  });

  const afterMenu = (open: () => void) => {
    closeMenu();
    timer.start(open, AFTER_MENU);
  };
  const tell = (text: string) => afterMenu(() => outcome.open(text));

  const ask = () =>
    void locked(lock, async () => {
      for (let waited = 0; latest.current === undefined && waited < PATIENCE; waited += 100) await pause(100);
      // As it is now: the identity may have been given a moment ago.
      const patient = signedInPatient();
      if (!patient) return;
      const refusal = reportRefusal(
        { nationalId: patient.nationalId, isUnder18: latest.current },
        appointment,
      );
      if (refusal === 'identity') return afterMenu(() => identity.open());
      if (refusal) return tell(strings[refusal]);
      await request.mutateAsync().then(
        () => tell(strings.requestSuccessfullySent),
        (failure: unknown) => tell(writeErrorText(failure)),
      );
    });

  return {
    ask,
    isBusy,
    outcome,
    identity,
    // Goes on with what the patient had asked for.
    onFinishVerify: () => {
      identity.close();
      if (signedInPatient()?.nationalId) ask();
    },
  };
}

const DAY = 86_400_000;

type Patient = {
  nationalId?: string | null;
  /** Nothing while the birth date can't be read: then the patient has to say it again. */
  isUnder18?: boolean;
};
type Session = Pick<AppointmentRecord, 'id' | 'completed_at' | 'duration' | 'firstCompletedPaidAppointment'>;

/** Names the text that says why there is no medical report of a session, or "identity" while the patient has none. */
export function reportRefusal(patient: Patient, appointment: Session, now = serverNow()) {
  const { id, completed_at = now, duration = Infinity, firstCompletedPaidAppointment } = appointment;
  if (!patient.nationalId || patient.isUnder18 === undefined) return 'identity';
  if (patient.isUnder18) return 'sorryLessThan18Age';
  if (now - completed_at >= 30 * DAY) return 'sorryMore30Days';
  if (id !== undefined && id === firstCompletedPaidAppointment && duration < 45) {
    return 'sorrylessThan45Mins';
  }
  return undefined;
}
