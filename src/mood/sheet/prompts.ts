import { notePatient, pause, signedInPatient, useAfter, usePatient } from '@/foundation/here';
import { store } from '@/foundation/store';

const SECOND = 1000;

/** Asks patients who have never said how they want to hear from us, a moment after the screen shows. */
export function useChannelPrompt() {
  const patient = usePatient();
  const isUnknown = Boolean(patient) && !Array.isArray(patient?.communicationChannel);
  useAfter(isUnknown ? SECOND : undefined, () => {
    store.dispatch({ type: 'set-select-communication-channel-modal-shown', payload: true });
  });
}

/** Asks for a missing gender once the mood sheet has closed, unless another patient is signed in by then. */
export async function promptForGender() {
  const isSamePatient = notePatient();
  await pause(SECOND);
  const patient = signedInPatient();
  if (patient && !patient.gender && isSamePatient()) {
    store.dispatch({ type: 'set-select-gender-modal-shown', payload: true });
  }
}
