import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { across } from '@/foundation/look';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useTurning } from '@/ui-kit/pages/use-turning';
import { IntroHelpTrackerWelcomeMessage } from './IntroHelpTrackerWelcomeMessage';

/** A few words on the way to the questions. Nobody has to wait for the last one. */
export default function IntroHelpTrackerComponent() {
  const { white } = useColors();
  const { top } = useCustomInsets();
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const isTurning = useTurning();
  const goOn = () => {
    if (!isTurning && navigation.isFocused()) replaceThis('help-filtration', undefined);
  };
  usePageTitle(strings.lets_start);

  return (
    <View style={[styles.screen, { backgroundColor: white, paddingTop: top + height(18) }]}>
      <AppStatusBar translucent barStyle="dark-content" />
      <Animated.View entering={FadeIn.delay(400).duration(500)} style={styles.top}>
        <Row justifyContent="flex-end">
          <Touchable activeOpacity={0.7} onPress={goOn}>
            <AppText look="body" strong variant="BlueBase">
              {strings.skip}
            </AppText>
          </Touchable>
        </Row>
      </Animated.View>
      <Animated.View entering={FadeIn.delay(100).duration(500)} style={styles.middle}>
        <IntroHelpTrackerWelcomeMessage />
      </Animated.View>
      <Animated.View entering={FadeIn.duration(1000)} style={styles.bottom}>
        <ActionButton btnText={strings.continue} onPress={goOn} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  top: { paddingHorizontal: across.edge, zIndex: 1 },
  middle: { flex: 1, pointerEvents: 'none' },
  bottom: { ...phoneWidth, paddingHorizontal: across.edge, paddingBottom: height(35) },
});
