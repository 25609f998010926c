import { useEffect, useEffectEvent } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useCustomInsets } from '@/foundation/sizing';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { isPatientAwaited } from '@/server/session/coming-back';
import { IntroSlider } from '@/sign-in/intro/IntroSlider';
import { isSignInLeft } from '@/sign-in/pager/kept-state';
import { loadPager } from '@/sign-in/pager/SignInPager';
import { LanguageMenu } from '@/ui-kit/language/LanguageMenu';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { OnBoardingModals } from './OnBoardingModals';

/** The intro, which recedes into a card on black while the sign-in sheet rises over it. */
export function OnBoardingHOC() {
  const { top, bottom } = useCustomInsets();
  const loginModalState = useModalState();
  const translateYModal = useSharedValue(0);

  // Whoever follows a company's link, or whose session has expired, has come to sign in.
  const { businessEmployeeMagicToken } = useStoredUtils();
  const openSheet = useEffectEvent(loginModalState.onShow);
  useEffect(() => {
    if (businessEmployeeMagicToken || isSignInLeft() || isPatientAwaited()) openSheet();
  }, [businessEmployeeMagicToken]);

  useEffect(() => {
    const timer = setTimeout(() => loadPager().catch(() => {}), 1000);
    return () => clearTimeout(timer);
  }, []);

  return (
    <RecedingPage behind={translateYModal} style={{ paddingTop: top, paddingBottom: bottom }}>
      <OnBoardingModals loginModalState={loginModalState} translateYModal={translateYModal} />
      <LanguageMenu />
      <IntroSlider openLoginModal={loginModalState.onShow} />
    </RecedingPage>
  );
}
