import { fontsReady } from '../fonts';
import { setSplash } from './state';

export { SplashHost } from './SplashHost';

let turn = 0;

/** Covers the app while it is built again, for instance after a change of language. */
export function showSplash(): void {
  turn += 1;
  setSplash(true);
}

/** Called by the first screen that has something to show. The cover stays until the fonts are there. */
export function hideSplash(): void {
  const asked = turn;
  void fontsReady().then(() => {
    if (asked === turn) setSplash(false);
  });
}
