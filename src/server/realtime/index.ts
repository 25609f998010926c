export { signInToFirebase, signOutOfFirebase } from './sign-in';
export { useFirebaseListener } from './use-firebase-listener';
export { useSignInToFirebase } from './use-sign-in-to-firebase';
export { writeAsPatient } from './write-as-patient';
