import { useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useLang } from '@/foundation/language';
import { isIos } from '@/platform/device';
import { requestPermission } from '@/platform/permissions';
import { setPageLanguage } from '@/platform/window';
import { useUserId } from '@/server/account';
import { loadInside, PatientServices } from './inside';
import { NavigationWrapper } from './NavigationWrapper';

/** The first screen has the device to itself for this long. */
const QUIET_START = 3000;

/** Fetches what comes after the way in while somebody is still looking at it. */
function useQuietStart() {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => {
      setIsOver(true);
      void loadInside();
    }, QUIET_START);
    return () => clearTimeout(timer);
  }, []);
  return !isOver;
}

/** A change of language throws away everything inside and builds it anew, with every text read again. */
export function MainAppWrapper() {
  const language = useLang();
  const isQuiet = useQuietStart();
  const userId = useUserId();
  useEffect(() => setPageLanguage(language), [language]);
  useEffect(() => {
    if (isIos) requestPermission('tracking').catch(() => {});
  }, []);
  return (
    <SafeAreaProvider key={language}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <NavigationWrapper />
        {userId || !isQuiet ? <PatientServices /> : null}
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}
