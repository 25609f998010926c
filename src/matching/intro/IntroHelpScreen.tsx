import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import { height, phoneWidth, screenHeight, useCustomInsets, useIsBigScreen } from '@/foundation/sizing';
import { designHeight } from '@/foundation/sizing/start-window';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { IntroHelpFadingCircle } from './IntroHelpFadingCircle';
import { useRise, useSpringAt } from './use-rise';

const textSpring = { damping: 85, mass: 10, stiffness: 300 };
const buttonSpring = { damping: 85, mass: 10, stiffness: 350 };

/** Greets somebody who asks for help with the choice of a consultant. */
export default function IntroHelpComponent() {
  const colors = useColors();
  const { top, bottom } = useCustomInsets();
  const name = useAppSelector(({ auth }) => auth.user?.user.name);
  const title = name
    ? (strings.formatString(strings.welcome_user, { user: name }) as string)
    : strings.welcome_nobody;
  usePageTitle(title);
  useEffect(() => {
    // Is there when the button is pressed.
    import('./IntroHelpTrackerScreen').catch(() => {});
  }, []);

  const distance = (150 * useIsBigScreen().screenHeight) / designHeight;
  const first = useSpringAt(1350, textSpring);
  const second = useSpringAt(1450, textSpring);
  const titleStyle = useRise(first, distance);
  const detailsStyle = useRise(second, distance, first, 0.72);

  return (
    <View
      style={[
        styles.screen,
        { backgroundColor: colors['Support-3/Base'], paddingTop: top, paddingBottom: bottom },
      ]}
    >
      <AppStatusBar translucent barStyle="light-content" />
      <Animated.View entering={FadeIn.delay(100).duration(500)} style={styles.screen}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
          <IntroHelpFadingCircle />
          <Animated.View style={[styles.title, titleStyle]}>
            <AppText
              accessibilityRole="header"
              look="title"
              weight="700"
              variant="WhiteBase"
              textAlign="center"
            >
              {title}
            </AppText>
          </Animated.View>
          <Animated.View style={[styles.details, detailsStyle]}>
            <AppText look="text" variant="WhiteBase" textAlign="center">
              {strings.introHelpDetails}
            </AppText>
          </Animated.View>
        </ScrollView>
        <IntroHelpSliderFooter />
      </Animated.View>
    </View>
  );
}

function IntroHelpSliderFooter() {
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const rise = useRise(useSpringAt(1550, buttonSpring), (230 * screenHeight) / designHeight);
  return (
    <Animated.View style={[styles.footer, rise]}>
      <ActionButton
        kind="secondary"
        btnText={strings.lets_start}
        onPress={() => {
          if (navigation.isFocused()) replaceThis('help-intro-tracker', undefined);
        }}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  contents: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: down.apart },
  title: { ...phoneWidth, marginTop: height(45), marginBottom: down.close, paddingHorizontal: across.edge },
  details: { ...phoneWidth, paddingHorizontal: '5%' },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
