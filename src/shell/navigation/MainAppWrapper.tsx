import { useEffect, useState } from 'react';
import { type GestureResponderEvent } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { envConfig } from '@/foundation/env-config';
import { useAfter, useUserId } from '@/foundation/here';
import { useLang } from '@/foundation/language';
import { isSecondTap } from '@/foundation/navigation/second-tap';
import { useTimeZone } from '@/foundation/time-zone';
import { isIos, isPhoneApp } from '@/platform/device';
import { requestPermission } from '@/platform/permissions';
import { noteTouch } from '@/platform/top-layer/system-sheet';
import { currentWindow, setPageLanguage } from '@/platform/window';
import { NavigationWrapper } from './NavigationWrapper';
import { loadSignedInParts, PatientServices } from './signed-in-parts';

/**
 * A page keeps clear of a phone's edges by itself. An iPhone that a call has started behind its lock can't tell them yet,
 * but must draw all the same: the call's screen joins the call.
 */
const edgesAtStart = () =>
  initialWindowMetrics ?? {
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
    frame: { x: 0, y: 0, ...currentWindow() },
  };

/** The first screen has the device to itself for this long. */
const QUIET_START = 3000;

/** Fetches what comes after the way in while the first screen is being looked at. */
function useQuietStart() {
  const [isOver, setIsOver] = useState(false);
  useAfter(QUIET_START, () => {
    setIsOver(true);
    void loadSignedInParts();
  });
  return !isOver;
}

/**
 * Takes the second tap of a hasty patient away from whatever lies below the finger by now, sheets included. Browsers have
 * `useNoSecondTap`.
 */
function takeSecondTap({ nativeEvent }: GestureResponderEvent) {
  noteTouch();
  return isSecondTap(nativeEvent.timestamp);
}

/**
 * A change of language builds everything inside again, so that every text is read in the new one. Another time zone
 * does so with the screens, where the patient stays.
 */
export function MainAppWrapper() {
  const language = useLang();
  const zone = useTimeZone();
  const isQuiet = useQuietStart();
  const userId = useUserId();
  useEffect(() => setPageLanguage(language), [language]);
  useEffect(() => {
    // Without attribution nobody is tracked, and an iPhone ends an app that asks without the text for it.
    if (isIos && envConfig.ATTRIBUTION_APP_TOKEN) requestPermission('tracking').catch(() => {});
  }, []);
  return (
    <SafeAreaProvider key={language} initialMetrics={edgesAtStart()}>
      <GestureHandlerRootView
        onStartShouldSetResponderCapture={isPhoneApp ? takeSecondTap : undefined}
        style={{ flex: 1 }}
      >
        <NavigationWrapper key={zone} />
        {userId || !isQuiet ? <PatientServices /> : null}
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}
