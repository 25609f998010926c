import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { webengage } from '@/foundation/analytics';
import { envConfig } from '@/foundation/env-config';
import { store } from '@/foundation/store';
import { isSafeLink, openLink } from '@/platform/links';
import { watchNetwork } from '@/platform/network';
import { attribution } from '@/platform/sinks';

/** Subscriptions that live as long as the process. */
export function useProcessServices() {
  useEffect(() => {
    const stopNetwork = watchNetwork((online) => {
      onlineManager.setOnline(online);
      store.dispatch({ type: 'set_internet_Connection', payload: online });
    });
    const stopClicks = webengage.onPushClick((data) => {
      if (data.deepLink && isSafeLink(data.deepLink)) openLink(data.deepLink);
    });
    attribution.start({ appToken: envConfig.ATTRIBUTION_APP_TOKEN, environment: 'production' });
    return () => {
      stopNetwork();
      stopClicks();
      attribution.stop();
    };
  }, []);
}
