import { makeWatched } from '../watched';

export const { get: isSplashVisible, set: setSplash, watch: watchSplash } = makeWatched<boolean>(true);
