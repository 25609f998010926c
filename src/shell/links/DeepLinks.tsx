import { useEffect } from 'react';
import { getInitialLink, onLink } from '@/platform/links';
import { cleanAddress } from './browser-history';
import { isDeepLink, openDeepLink } from './open-deep-link';

type Props = { setLoading: (loading: boolean) => void; setFailed: (failed: boolean) => void };

let isStartLinkTaken = false;

/** The link that started the app counts once, however often the interface is built anew. */
async function takeStartLink() {
  if (isStartLinkTaken) return null;
  isStartLinkTaken = true;
  const link = await getInitialLink();
  cleanAddress();
  return link;
}

/** Opens what a link of the service leads to. */
export function DeepLinks({ setLoading, setFailed }: Props) {
  useEffect(() => {
    const open = async (address: string | null) => {
      if (!address || !isDeepLink(address)) return;
      // Most starts come without a link and do without all that links lead to.
      const { linkingConfig } = await import('./linking-config');
      openDeepLink(address, linkingConfig({ setLoading, setShowErrorModal: setFailed }));
    };
    takeStartLink()
      .then(open)
      .catch(() => {});
    return onLink((address) => void open(address).catch(() => {}));
  }, [setFailed, setLoading]);
  return null;
}
