import { useState } from 'react';
import { type AppointmentRecord, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { errorText } from '@/server/failures';
import { useMedicalReportRequest } from '@/server/medical';
import { locked, useLocked } from '@/server/payments/lock';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { reportRefusal } from './report-rules';

/** Phones show one window at a time: the menu has to be gone first. */
const AFTER_MENU = 400;

/** Asks for a medical report of the session, and tells what has become of it. */
export function useReportRequest(appointment: AppointmentRecord | null, closeMenu: () => void) {
  const request = useMedicalReportRequest({ appointmentId: appointment?._id ?? '' });
  const lock = `medical-report/${appointment?._id}`;
  const isBusy = useLocked(lock);
  const outcome = useSheet<string>();
  const [showIdentity, setShowIdentity] = useState(false);

  const afterMenu = (open: () => void) => {
    closeMenu();
    setTimeout(open, AFTER_MENU);
  };
  const tell = (text: string) => afterMenu(() => outcome.open(text));

  const ask = () => {
    // As it is now: the identity may have been given a moment ago.
    const patient = store.getState().auth.user?.user;
    if (!patient || !appointment || isBusy) return;
    const refusal = reportRefusal(patient, appointment);
    if (refusal === 'identity') return afterMenu(() => setShowIdentity(true));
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
      show: showIdentity,
      setShow: setShowIdentity,
      // Goes on with what the patient had asked for.
      onFinishVerify: () => {
        if (store.getState().auth.user?.user.nationalId) ask();
      },
    },
  };
}
