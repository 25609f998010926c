import { signedInPatient } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { strings } from '@/foundation/strings';
import { updatePatientApi, updateStoredPatient } from '@/server/patient';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppearsLater } from '../pieces/AppearsLater';
import { MoodPageFrame } from './MoodPageFrame';
import { WelcomeMessage } from './WelcomeMessage';

/** Greets patients who are new to the mood tracker. */
export const FirstPage = ({ onPress }: { onPress: () => void }) => (
  <MoodPageFrame action={<MoodTrackerButton onContinue={onPress} />}>
    <WelcomeMessage />
  </MoodPageFrame>
);

const PASSING = 'mood welcome';

/** Notes that the patient has passed the welcome. */
const pass = () =>
  locked(PASSING, async () => {
    const patient = signedInPatient();
    if (patient?.id && !patient.isMoodOnboardingShown) {
      const change = { isMoodOnboardingShown: true };
      await updatePatientApi(patient.id, change);
      updateStoredPatient(patient.id, change);
    }
    return true;
  });

/** It comes after the last words. Who doesn't wait for it, or can't see, finds it from the beginning. */
function MoodTrackerButton({ onContinue }: { onContinue: () => void }) {
  const problem = useSheet();
  const goOn = async () => {
    try {
      if (await pass()) onContinue();
    } catch {
      problem.open();
    }
  };
  return (
    <AppearsLater delay={7900} duration={1000}>
      <ActionButton btnText={strings.next} isLoading={useLocked(PASSING)} onPress={() => void goOn()} />
      <ErrorWindow state={problem} message={strings.moodSettingNotSaved} />
    </AppearsLater>
  );
}
