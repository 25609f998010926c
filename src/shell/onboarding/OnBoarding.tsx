import { lazy, useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { hideSplash } from '@/platform/splash';
import { configureAxios } from '@/server/client';
import { ScreenBoundary } from '@/shell/navigation/ScreenBoundary';

const OnBoardingHOC = lazy(() =>
  import('@/sign-in/onboarding/OnBoardingHOC').then(({ OnBoardingHOC: component }) => ({
    default: component,
  })),
);

/** What somebody sees who is neither signed in nor a guest. */
export function OnBoarding() {
  useState(() => configureAxios());
  useEffect(() => {
    hideSplash();
  }, []);
  return (
    <SafeAreaProvider>
      <StatusBar translucent barStyle="dark-content" backgroundColor="transparent" />
      <ScreenBoundary>
        <OnBoardingHOC />
      </ScreenBoundary>
    </SafeAreaProvider>
  );
}

export const MainScreen = OnBoarding;
