import { useEffect } from 'react';
import { getInitialLink, onLink } from '@/platform/links';
import { untilLoaded } from '@/shell/navigation/until-loaded';
import { cleanAddress } from './browser-history';
import { isDeepLink, openDeepLink } from './open-deep-link';

type Props = { setLoading: (loading: boolean) => void; setFailed: (failed: boolean) => void };

let isStartLinkTaken = false;

/** The link that started the app counts once, however often the interface is built anew. */
async function followStartLink(open: (address: string | null) => Promise<void>) {
  if (isStartLinkTaken) return;
  isStartLinkTaken = true;
  await open(await getInitialLink());
  cleanAddress();
}

/** Opens what a link of the service leads to. */
export function DeepLinks({ setLoading, setFailed }: Props) {
  useEffect(() => {
    const open = async (address: string | null) => {
      if (!address || !isDeepLink(address)) return;
      // Most starts come without a link and do without all that links lead to.
      const { linkingConfig } = await untilLoaded(() => import('./linking-config'));
      await openDeepLink(address, linkingConfig({ setLoading, setShowErrorModal: setFailed }));
    };
    followStartLink(open).catch(() => {});
    return onLink((address) => void open(address).catch(() => {}));
  }, [setFailed, setLoading]);
  return null;
}
