export { signInToFirebase, signOutOfFirebase } from './sign-in';
export { sumCounts } from './sum-counts';
export { useFirebaseListener, useSignInToFirebase } from './use-sign-in-to-firebase';
export { writeAsPatient } from './write-as-patient';
