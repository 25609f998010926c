import { NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { lightTheme } from '@/foundation/theme';
import { SafeAreaContext } from '@/foundation/contexts';
import { navigationRef } from '@/foundation/navigation';
import { isIos } from '@/platform/device';
import { useNoLoginUser, useUserId } from '@/server/account';
import { useBrowserHistory } from '@/shell/links/browser-history';
import { DeepLinks } from '@/shell/links/DeepLinks';
import { LinkLoading } from '@/shell/links/LinkLoading';
import { OnBoarding } from '@/shell/onboarding/OnBoarding';
import { TourGuideLayer } from '@/shell/tour/TourGuideLayer';
import { SignedInBody } from './signed-in-parts';
import { InputAccessoryViewComponent } from './InputAccessoryViewComponent';
import { NavigationContainerErrorModal } from './NavigationContainerErrorModal';
import { onNavigationChange, onNavigationReady } from './on-navigation-change';
import { ScreenBoundary } from './ScreenBoundary';
import { useInsetsCopy } from './use-insets-copy';

/** The user who was there when the tree was built; nobody from the first sign-out on. */
function useInitialUser(userId: string | undefined) {
  const [initial, setInitial] = useState(userId);
  if (initial && !userId) setInitial(undefined);
  return initial;
}

export function NavigationWrapper() {
  const userId = useUserId();
  const isGuest = useNoLoginUser();
  const isInside = Boolean(userId) || isGuest;
  const insets = useInsetsCopy();
  const initialUserId = useInitialUser(userId);
  const [loading, setLoading] = useState(false);
  const [failed, setFailed] = useState(false);
  useBrowserHistory();

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={lightTheme}
      // The browser would show the names of routes.
      documentTitle={{ enabled: false }}
      onReady={onNavigationReady}
      onStateChange={onNavigationChange}
    >
      <TourGuideLayer>
        <SafeAreaContext.Provider value={insets}>
          <ScreenBoundary key={isInside ? 'inside' : 'way in'}>
            {isInside ? <SignedInBody initialUserId={initialUserId} /> : <OnBoarding />}
          </ScreenBoundary>
          <DeepLinks setLoading={setLoading} setFailed={setFailed} />
          {loading ? <LinkLoading onCancel={() => setLoading(false)} /> : null}
          <NavigationContainerErrorModal showErrorModal={failed} setShowErrorModal={setFailed} />
        </SafeAreaContext.Provider>
        {isIos ? <InputAccessoryViewComponent nativeIDText="input" /> : null}
      </TourGuideLayer>
    </NavigationContainer>
  );
}
