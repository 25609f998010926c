import { useLayoutEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { hideSplash } from '@/platform/splash';
import { configureAxios } from '@/server/client';
import { OnBoardingHOC } from '@/sign-in/onboarding/OnBoardingHOC';

/** What is shown before the sign-in. */
export function OnBoarding() {
  useState(() => configureAxios());
  // Runs before the screen is painted, so that the cover isn't painted once more.
  useLayoutEffect(() => {
    hideSplash();
  }, []);
  return (
    <SafeAreaProvider>
      <StatusBar barStyle="dark-content" />
      <OnBoardingHOC />
    </SafeAreaProvider>
  );
}

/** @deprecated Nothing uses it; take `OnBoarding`. */
export const MainScreen = OnBoarding;
