import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { InteractionManager, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { startPersistence, store } from '@/foundation/store';
import { AlertHost } from '@/platform/alert';
import { NoticesHost } from '@/platform/notices';
import { SplashHost } from '@/platform/splash';
import { persistOptions, queryClient } from '@/server/query';
import { isSessionEnding, watchSessionEnd } from '@/server/session/ending';
import { MainAppWrapper } from '@/shell/navigation/MainAppWrapper';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { hasMigratedFromAsyncStorage, migrateFromAsyncStorage } from '@/foundation/storage';
import { prepareStart } from './prepare-start';
import { useProcessServices } from './use-process-services';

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

/** In place of everything that shows something of the patient. A sign-out that takes no time leaves it unread. */
function SigningOut() {
  return (
    <View aria-live="polite" style={styles.cover}>
      <FadeIn duration={900} style={styles.words}>
        <AppSpinner size={40} />
        <AppText look="body" variant="GrayBase" textAlign="center">
          {strings.signingOut}
        </AppText>
      </FadeIn>
    </View>
  );
}

/** False until the values of earlier versions are where this one reads them. A failed copy is repeated at the next start. */
function useMigratedStorage() {
  const [migrated, setMigrated] = useState(hasMigratedFromAsyncStorage);
  useEffect(() => {
    if (migrated) return;
    const task = InteractionManager.runAfterInteractions(() => {
      migrateFromAsyncStorage()
        .catch(() => {})
        .finally(() => setMigrated(true));
    });
    return () => task.cancel();
  }, [migrated]);
  return migrated;
}

const styles = StyleSheet.create({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
  words: { gap: down.apart, paddingHorizontal: across.far },
});
