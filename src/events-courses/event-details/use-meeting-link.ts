import { useState } from 'react';
import { rememberPlace } from '@/foundation/here';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isSafeLink, openLink } from '@/platform/links';
import { useEventDetailsContext } from '../contexts';

/**
 * Opens the page on which an event meets. The address may come only shortly before it begins, so a press without one
 * asks for it. Some browsers refuse a page that opens after a request: the next press then has the address already.
 */
export function useMeetingLink(known: string | undefined, ask: () => Promise<string>) {
  const { setError } = useEventDetailsContext();
  const [isOpening, setOpening] = useState(false);
  const open = async () => {
    const isStillHere = rememberPlace();
    if (!store.getState().network.isConnected) return setError(strings.makeSureYourConnected);
    let link = known;
    if (!link) {
      setOpening(true);
      link = await ask().catch(() => '');
      setOpening(false);
      if (!isStillHere()) return;
    }
    if (!isSafeLink(link) || !(await openLink(link))) setError(strings.someThingWentWrong);
  };
  return { open, isOpening };
}
