import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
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
import { prepareStart } from './prepare-start';
import { SigningOut } from './SigningOut';
import { useMigratedStorage } from './use-migrated-storage';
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
