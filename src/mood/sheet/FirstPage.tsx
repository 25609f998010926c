import { useEffect } from 'react';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { signedInPatient } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { strings } from '@/foundation/strings';
import { updatePatientApi, updateStoredPatient } from '@/server/patient';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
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
  const isStill = useReducedMotion();
  const opacity = useSharedValue(isStill ? 1 : 0);
  const appearing = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => {
    if (!isStill) opacity.set(withDelay(7900, withTiming(1, { duration: 1000 })));
  }, [isStill, opacity]);

  const problem = useSheet();
  const goOn = async () => {
    try {
      if (await pass()) onContinue();
    } catch {
      problem.open();
    }
  };
  return (
    <Animated.View style={appearing}>
      <ActionButton btnText={strings.next} isLoading={useLocked(PASSING)} onPress={() => void goOn()} />
      <ErrorWindow state={problem} message={strings.moodSettingNotSaved} />
    </Animated.View>
  );
}
