/*
 * Lays out one page: the drawing, then a title and a text that rise in below it. The texts keep
 * their size, and Fitted shrinks the drawing when the window is too low. The bottom padding keeps
 * all of it clear of the footer.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { down } from '@/foundation/look';
import { designHeight, height, screenHeight } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { Entering } from './Entering';
import { riseIn } from './motion';
import { useIntroStyle } from './use-intro-style';

/** The pages leave this much room for the footer over them. */
const FOOTER_HEIGHT = height(190);

const distance = (280 * screenHeight) / designHeight;
const titleMotion = riseIn(distance, 450);
const textMotion = riseIn(distance, 550, 450);

interface IntroPageProps {
  children: ReactNode;
  /**
   * The position decides the language: 0 for right-to-left, otherwise 1.
   */
  title: readonly [ar: string, en: string];
  text: readonly [ar: string, en: string];
  /** Room at both sides of the title. */
  titleSpace?: number;
}

/** A drawing over a title and a text. */
export function IntroPage({ children, title, text, titleSpace = 0 }: IntroPageProps) {
  const language = useRtl() ? 0 : 1;
  return (
    <View style={styles.page}>
      <View style={styles.top} />
      <Fitted>{children}</Fitted>
      <Entering motion={titleMotion} style={{ paddingHorizontal: titleSpace }}>
        <AppText
          accessibilityRole="header"
          look="title"
          variant="blackBackgroundColor"
          textAlign="center"
          style={styles.title}
        >
          {title[language]}
        </AppText>
      </Entering>
      <Entering motion={textMotion} style={styles.text}>
        <AppText look="text" variant="fontGrey" textAlign="center">
          {text[language]}
        </AppText>
      </Entering>
    </View>
  );
}

/** Where a window is too low for everything, the drawing gives way. */
function Fitted({ children }: { children: ReactNode }) {
  const { circleBox } = useIntroStyle();
  const whole = circleBox.height + circleBox.marginBottom;
  // Starts at the full height, so the drawing has its full size until the first layout has been
  // measured.
  const [room, setRoom] = useState(whole);
  // With 400 wanted and 300 given, the drawing is scaled to 0.75. With 100 given it would be 0.25,
  // and at 0.3 or less it is left out.
  const scale = Math.min(1, room / whole);
  // The outer view asks for the full height even when the drawing is left out, so the drawing
  // returns once there is room. The scale is a transform, which doesn't change the layout, so
  // measuring can't set off another round.
  return (
    <View
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      style={{ height: whole, flexShrink: 1, alignItems: 'center' }}
    >
      <View style={scale < 1 && { transformOrigin: 'top', transform: [{ scale }] }}>
        {scale > 0.3 ? children : null}
      </View>
    </View>
  );
}

/**
 * The space at the top may shrink as well, so it shares the loss with the drawing.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingBottom: FOOTER_HEIGHT },
  top: { height: height(50), flexShrink: 1 },
  title: { marginTop: height(30), marginBottom: down.edge },
  text: { width: '90%' },
});
