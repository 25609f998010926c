export { signInToFirebase, signOutOfFirebase } from './sign-in';
export { useFirebaseListener, useSignInToFirebase } from './use-sign-in-to-firebase';
export { writeAsPatient } from './write-as-patient';
