import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { invertedHorizontalStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { keepsFocus } from './keeps-focus';
import { type Keyword, KeywordItem } from './KeywordItem';

interface KeywordPanelProps {
  keywords: Keyword[];
  onPick: (value: string) => void;
  /** A panel that goes with its field needs no cross. */
  onClose?: () => void;
}

/** Long enough to see the word arrive in the field. */
const KEYBOARD_STAYS = 700;

/** What others search for most, in a row to swipe through. */
export function KeywordPanel({ keywords, onPick, onClose }: KeywordPanelProps) {
  const rtl = useRtl();
  const mirrored = invertedHorizontalStyle(rtl);
  const pick = (value: string) => {
    onPick(value);
    setTimeout(() => Keyboard.dismiss(), KEYBOARD_STAYS);
  };
  // What leaves with its surroundings would fade on by itself after they have gone.
  const exiting = onClose && FadeOut.duration(700);
  return (
    <Animated.View {...keepsFocus} entering={FadeIn.duration(500)} exiting={exiting}>
      <Row alignItems="center" justifyContent="space-between" style={styles.title}>
        <AppText size={15} weight="500">
          {strings.most_search}
        </AppText>
        {onClose ? <AppPressableIcon type="close" onPress={onClose} /> : null}
      </Row>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={mirrored}
        contentContainerStyle={styles.words}
      >
        {keywords.map((keyword) => (
          <Animated.View key={keyword._id} style={mirrored}>
            <KeywordItem item={keyword} setItem={pick} backgroundColor="white" />
          </Animated.View>
        ))}
      </ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: width(16), marginTop: height(12) },
  words: { paddingHorizontal: width(16), paddingVertical: height(8), gap: width(8) },
});
