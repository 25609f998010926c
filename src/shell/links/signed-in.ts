import { store } from '@/foundation/store';

export const signedInPatient = () => store.getState().auth.user?.user;

export const isSignedIn = () => Boolean(signedInPatient()?.id);
