import { buildSetting } from '../../build-setting';
import { isLocalBuild } from '../../local-build';
import { isSplashVisible, watchSplash } from '../../splash/state';
import { registerLateSink } from '../late-sink';
import { type SinkName } from '../types';
import { offered } from './offered';

/** Milliseconds. A start that fails never shows its first screen, and still has to be reported. */
const LONGEST_WAIT = 10_000;

const firstScreen = () =>
  new Promise<void>((resolve) => {
    if (!isSplashVisible()) resolve();
    watchSplash(resolve);
    setTimeout(resolve, LONGEST_WAIT);
  });

/** Connects the outside services that this build has a key for. A local build tells nobody, whatever is set. */
export function startServices() {
  if (isLocalBuild) return;
  const shown = firstScreen();
  const connect = <Name extends SinkName>(name: Name) => {
    const offer = offered[name];
    if (!offer || !buildSetting(offer.key)) return;
    registerLateSink(name, async () => {
      await shown;
      return (await offer.load()).service;
    });
  };
  (Object.keys(offered) as SinkName[]).forEach(connect);
}
