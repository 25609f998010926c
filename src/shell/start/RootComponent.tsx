import { onlineManager } from '@tanstack/react-query';
import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { webengage } from '@/foundation/analytics';
import { envConfig } from '@/foundation/env-config';
import { across, down } from '@/foundation/look';
import { hasMigratedFromAsyncStorage, migrateFromAsyncStorage } from '@/foundation/storage';
import { startPersistence, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AlertHost } from '@/platform/alert';
import { isPhoneApp } from '@/platform/device';
import { isSafeLink, openLink } from '@/platform/links';
import { FadeIn } from '@/platform/motion';
import { watchNetwork } from '@/platform/network';
import { NoticesHost } from '@/platform/notices';
import { reconnectRealtime } from '@/platform/realtime';
import { attribution } from '@/platform/sinks';
import { SplashHost } from '@/platform/splash';
import { persistOptions, queryClient } from '@/server/query';
import { isSessionEnding, watchSessionEnd } from '@/server/session/ending';
import { beginWindow } from '@/shell/links/start-link';
import { MainAppWrapper } from '@/shell/navigation/MainAppWrapper';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { prepareStart } from './prepare-start';

function RestoredApp() {
  const [persistor] = useState(startPersistence);
  const isEnding = useSyncExternalStore(watchSessionEnd, isSessionEnding, () => false);
  return (
    <Provider store={store}>
      <PersistGate persistor={persistor} onBeforeLift={prepareStart}>
        <PersistQueryClientProvider client={queryClient} persistOptions={persistOptions}>
          {isEnding ? <SigningOut /> : <MainAppWrapper />}
        </PersistQueryClientProvider>
      </PersistGate>
    </Provider>
  );
}

export function RootComponent() {
  useProcessServices();
  useEffect(beginWindow, []);
  const migrated = useMigratedStorage();
  return (
    <View style={{ flex: 1 }}>
      {migrated ? <RestoredApp /> : null}
      <NoticesHost />
      <AlertHost Window={SheetWindow} />
      <SplashHost />
    </View>
  );
}

/** Replaces everything that shows data of the patient. A quick sign-out ends before the text can be read. */
function SigningOut() {
  return (
    <LiveView aria-live="polite" style={styles.cover}>
      <FadeIn duration={900} style={styles.words}>
        <AppSpinner size={40} />
        <AppText look="body" variant="GrayBase" textAlign="center">
          {strings.signingOut}
        </AppText>
      </FadeIn>
    </LiveView>
  );
}

/** False until the values of earlier versions are copied. A failed copy is repeated at the next start. */
function useMigratedStorage() {
  const [migrated, setMigrated] = useState(hasMigratedFromAsyncStorage);
  useEffect(() => {
    if (migrated) return;
    const timer = setTimeout(() => {
      migrateFromAsyncStorage()
        .catch(() => {})
        .finally(() => setMigrated(true));
    });
    return () => clearTimeout(timer);
  }, [migrated]);
  return migrated;
}

/** Subscriptions that live as long as the process. */
function useProcessServices() {
  useEffect(() => {
    const stopNetwork = watchNetwork((online) => {
      onlineManager.setOnline(online);
      store.dispatch({ type: 'set_internet_Connection', payload: online });
      if (online && isPhoneApp) reconnectRealtime();
    }, envConfig.SERVER_PATH);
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

const styles = StyleSheet.create({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
  words: { gap: down.apart, paddingHorizontal: across.far },
});
