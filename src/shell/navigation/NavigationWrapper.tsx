import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { InputAccessoryView, View } from 'react-native';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useUserId } from '@/foundation/here';
import { navigationRef } from '@/foundation/navigation';
import { SafeAreaContext } from '@/foundation/sizing';
import { savedTexts } from '@/foundation/strings';
import { lightTheme } from '@/foundation/theme';
import { WindowGoneContext } from '@/foundation/unsaved';
import { isIos } from '@/platform/device';
import { useNoLoginUser } from '@/server/account';
import { useBrowserHistory } from '@/shell/links/browser-history';
import { DeepLinks } from '@/shell/links/DeepLinks';
import { OnBoarding } from '@/shell/onboarding/OnBoarding';
import { kept } from '@/shell/start/follow-time-zone';
import { TourGuideLayer } from '@/shell/tour/TourGuideLayer';
import { onNavigationChange, onNavigationReady } from './on-navigation-change';
import { ScreenBoundary } from './ScreenBoundary';
import { SignedInBody } from './signed-in-parts';

/** The user who was signed in when the tree was built. Undefined after the first sign-out. */
function useInitialUser(userId: string | undefined) {
  const [initial, setInitial] = useState(userId);
  if (initial && !userId) setInitial(undefined);
  return initial;
}

type Container = NavigationContainerRef<ReactNavigation.RootParamList>;

/** Android builds a new window before it takes down the old one, which must not leave the new one without navigation. */
function hold(container: Container) {
  navigationRef.current = container;
  return () => {
    if (navigationRef.current === container) navigationRef.current = null;
  };
}

function useIsGone() {
  const isGone = useRef(false);
  // Before the screens hear of their own end.
  useLayoutEffect(() => {
    isGone.current = false;
    return () => void (isGone.current = true);
  }, []);
  return isGone;
}

export function NavigationWrapper() {
  const isGone = useIsGone();
  const userId = useUserId();
  const isGuest = useNoLoginUser();
  const isInside = Boolean(userId) || isGuest;
  const insets = useInsetsCopy();
  const initialUserId = useInitialUser(userId);
  const saved = useSyncExternalStore(savedTexts.watch, savedTexts.get, savedTexts.get);
  useBrowserHistory();
  useEffect(() => void delete kept.place, []);

  return (
    <NavigationContainer
      ref={hold}
      initialState={kept.place}
      theme={lightTheme}
      // Without this the browser would show the names of routes.
      documentTitle={{ enabled: false }}
      onReady={onNavigationReady}
      onStateChange={onNavigationChange}
    >
      <TourGuideLayer>
        <SafeAreaContext value={insets}>
          <WindowGoneContext value={isGone}>
            <ScreenBoundary key={`${isInside ? 'inside' : 'way in'} ${saved}`}>
              {isInside ? <SignedInBody initialUserId={initialUserId} /> : <OnBoarding />}
            </ScreenBoundary>
          </WindowGoneContext>
          <DeepLinks />
        </SafeAreaContext>
        {isIos ? <InputAccessoryViewComponent nativeIDText="input" /> : null}
      </TourGuideLayer>
    </NavigationContainer>
  );
}

/** An empty bar above the keyboard for the inputs that name it. */
function InputAccessoryViewComponent({ nativeIDText }: { nativeIDText: string }) {
  return (
    <InputAccessoryView nativeID={nativeIDText}>
      <View />
    </InputAccessoryView>
  );
}

const edges = ['top', 'bottom', 'left', 'right'] as const;

/** The device's insets. The record stays the same as long as none of the four changes. */
function useInsetsCopy(): EdgeInsets {
  const device = useSafeAreaInsets();
  const [copy, setCopy] = useState(device);
  if (edges.every((edge) => copy[edge] === device[edge])) return copy;
  setCopy(device);
  return device;
}
