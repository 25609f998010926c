import { makeWatched } from '@/platform/watched';

/** The call that was answered on the phone's own screen and that the app has yet to open, by its id there. */
export const callOpening = makeWatched<string | undefined>(undefined);
