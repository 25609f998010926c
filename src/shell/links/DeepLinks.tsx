import { useEffect } from 'react';
import { getInitialLink, onLink } from '@/platform/links';
import { cleanAddress } from './browser-history';
import { linkingConfig } from './linking-config';
import { openDeepLink } from './open-deep-link';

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
    const entries = linkingConfig({ setLoading, setShowErrorModal: setFailed });
    const open = (address: string) => openDeepLink(address, entries);
    takeStartLink()
      .then((address) => address && open(address))
      .catch(() => {});
    return onLink(open);
  }, [setFailed, setLoading]);
  return null;
}
