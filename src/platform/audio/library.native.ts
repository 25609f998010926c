import { isIos } from '../device';
import { isInCall, isQuiet } from './turn';

export const loadAudio = () => import('expo-audio');

type Use = { records?: boolean; earpiece?: boolean; goesOn?: boolean };

/**
 * Sets the phone's sound up for what comes next. What a patient starts is heard even on a silent phone. Without `goesOn`
 * the library stops all sounds when the phone is locked. At the unlocking it starts them, and others that it has stopped
 * long ago.
 */
export async function prepareSound({ records = false, earpiece = false, goesOn = true }: Use = {}) {
  const { setAudioModeAsync } = await loadAudio();
  if (isInCall()) return;
  await setAudioModeAsync({
    playsInSilentMode: true,
    interruptionMode: 'doNotMix',
    // iPhones use the earpiece only while recording is allowed too.
    allowsRecording: records || earpiece,
    shouldRouteThroughEarpiece: earpiece,
    shouldPlayInBackground: goesOn,
  });
}

/**
 * Lets the music of another app go on. On iPhones the library would do so a moment after every pause, and by
 * then the sound may belong to a call. So players are told not to, and this checks for a call first.
 */
export async function releaseSound() {
  const { setIsAudioActiveAsync } = await loadAudio();
  if (!isQuiet()) return;
  await prepareSound();
  if (isIos && isQuiet()) await setIsAudioActiveAsync(false);
}

/** On iPhones nothing plays after the sound was given back, until it is allowed again. */
export async function allowSound() {
  if (!isIos) return;
  const { setIsAudioActiveAsync } = await loadAudio();
  await setIsAudioActiveAsync(true);
}
