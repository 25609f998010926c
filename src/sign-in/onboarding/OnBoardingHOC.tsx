import { useEffect, useEffectEvent, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useCustomInsets } from '@/foundation/sizing';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { useColors } from '@/foundation/theme';
import { IntroSlider } from '@/sign-in/intro/IntroSlider';
import { loadPager } from '@/sign-in/pager/SignInPager';
import { useBigModalHeight } from '@/sign-in/pager/use-big-modal-height';
import { LanguageMenu } from '@/ui-kit/language/LanguageMenu';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { clipped } from '@/ui-kit/view/clipped';
import { OnBoardingModals } from './OnBoardingModals';

/** The intro, which recedes into a card on black while the sign-in sheet rises over it. */
export function OnBoardingHOC() {
  const colors = useColors();
  const { top, bottom } = useCustomInsets();
  const loginModalState = useModalState();
  const translateYModal = useSharedValue(0);
  const [height, setHeight] = useState<number>();

  // Whoever follows a company's link has come to sign in.
  const { businessEmployeeMagicToken } = useStoredUtils();
  const openSheet = useEffectEvent(loginModalState.onShow);
  useEffect(() => {
    if (businessEmployeeMagicToken) openSheet();
  }, [businessEmployeeMagicToken]);

  useEffect(() => {
    const timer = setTimeout(() => loadPager().catch(() => {}), 1000);
    return () => clearTimeout(timer);
  }, []);

  // The keyboard of the sheet may shrink the window; the page behind keeps its size.
  const keepHeight = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!loginModalState.show) setHeight(nativeEvent.layout.height);
  };

  const sheetHeight = useBigModalHeight();
  const receding = useAnimatedStyle(() => {
    const follow = (from: number, to: number) =>
      interpolate(translateYModal.get(), [0, sheetHeight], [from, to], Extrapolation.CLAMP);
    return { borderRadius: follow(0, 10), transform: [{ scale: follow(1, 0.9) }] };
  }, [sheetHeight]);

  return (
    <View onLayout={keepHeight} style={[styles.outer, { backgroundColor: colors.BlackBase }]}>
      <Animated.View
        style={[
          styles.page,
          {
            minHeight: height,
            paddingTop: top,
            paddingBottom: bottom,
            backgroundColor: colors.WhiteBase,
          },
          receding,
        ]}
      >
        <OnBoardingModals loginModalState={loginModalState} translateYModal={translateYModal} />
        <LanguageMenu />
        <IntroSlider openLoginModal={loginModalState.onShow} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { flex: 1 },
  page: { flex: 1, width: '100%', ...clipped },
});
