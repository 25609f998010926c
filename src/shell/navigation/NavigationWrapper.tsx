import { NavigationContainer } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CallHandler } from '@/calls/bars/CallHandler';
import { SnackBars } from '@/calls/bars/SnackBars';
import { lightTheme } from '@/foundation/theme';
import { Colors } from '@/foundation/constants';
import { SafeAreaContext } from '@/foundation/contexts';
import { navigationRef, releaseWaitingNavigation } from '@/foundation/navigation';
import { isIos } from '@/platform/device';
import { useAppSettings, useNoLoginUser, useUserId } from '@/server/account';
import { useBrowserHistory } from '@/shell/links/browser-history';
import { DeepLinks } from '@/shell/links/DeepLinks';
import { OnBoarding } from '@/shell/onboarding/OnBoarding';
import { TourGuideLayer } from '@/shell/tour/TourGuideLayer';
import { NotificationsReminderModal } from '@/shell/upkeep/NotificationsReminderModal';
import { SettingsComponent } from '@/shell/upkeep/SettingsComponent';
import { NoUserLoginModal } from '@/sign-in/guest-prompt/NoUserLoginModal';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { InputAccessoryViewComponent } from './InputAccessoryViewComponent';
import { NavigationContainerErrorModal } from './NavigationContainerErrorModal';
import { onNavigationChange } from './on-navigation-change';
import { RootStack } from './RootStack';
import { useInsetsCopy } from './use-insets-copy';

function SignedInBody({ initialUserId }: { initialUserId: { current: string | undefined } }) {
  return (
    <>
      <RootStack />
      <SnackBars />
      <NotificationsReminderModal />
      <CallHandler />
      <SettingsComponent initialUserId={initialUserId} />
      {isIos ? <NoUserLoginModal /> : null}
    </>
  );
}

/** The user who was there when the tree was built; emptied by a sign-out and never filled again. */
function useInitialUser(userId: string | undefined) {
  const [holder] = useState(() => ({ current: userId }));
  const previous = useRef(userId);
  if (previous.current !== userId) {
    previous.current = userId;
    if (!userId) holder.current = undefined;
  }
  return holder;
}

export function NavigationWrapper() {
  const userId = useUserId();
  const isGuest = useNoLoginUser();
  const insets = useInsetsCopy();
  const initialUser = useInitialUser(userId);
  const [loading, setLoading] = useState(false);
  const [failed, setFailed] = useState(false);
  // Asked for here so that every screen finds the switches of the server on their way.
  useAppSettings();
  useBrowserHistory();

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={lightTheme}
      // The browser would show the names of routes.
      documentTitle={{ enabled: false }}
      onReady={releaseWaitingNavigation}
      onStateChange={onNavigationChange}
    >
      <TourGuideLayer>
        <SafeAreaContext.Provider value={insets}>
          {userId || isGuest ? <SignedInBody initialUserId={initialUser} /> : <OnBoarding />}
          <DeepLinks setLoading={setLoading} setFailed={setFailed} />
          {loading ? (
            <View style={[StyleSheet.absoluteFill, styles.loading]}>
              <AppSpinner />
            </View>
          ) : null}
          <NavigationContainerErrorModal showErrorModal={failed} setShowErrorModal={setFailed} />
        </SafeAreaContext.Provider>
        {isIos ? <InputAccessoryViewComponent nativeIDText="input" /> : null}
      </TourGuideLayer>
    </NavigationContainer>
  );
}

const styles = StyleSheet.create({
  loading: {
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${Colors.lightgray}60`,
  },
});
