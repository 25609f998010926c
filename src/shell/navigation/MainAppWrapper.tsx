import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { KeysComponent } from '@/chat/keys/KeysComponent';
import { useLang } from '@/foundation/language';
import { isIos } from '@/platform/device';
import { requestPermission } from '@/platform/permissions';
import { PushNotificationWrapper } from '@/shell/push/PushNotificationWrapper';
import { NavigationWrapper } from './NavigationWrapper';
import { RecentConsultantsComponent } from './RecentConsultantsComponent';

/** A change of language throws away everything inside and builds it anew, with every text read again. */
export function MainAppWrapper() {
  const language = useLang();
  useEffect(() => {
    if (isIos) requestPermission('tracking').catch(() => {});
  }, []);
  return (
    <SafeAreaProvider key={language}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <NavigationWrapper />
        <PushNotificationWrapper />
        <KeysComponent />
        <RecentConsultantsComponent />
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}
