import { makeWatched } from '@/platform/watched';

/** True from the beginning of the sign-out until nothing of the patient is left on this device. */
export const { get: isSessionEnding, set: setSessionEnding, watch: watchSessionEnd } = makeWatched(false);
