import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView as Scroller,
  StyleSheet,
  View,
} from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type HelpLine } from '@/shared/help-lines';
import { HelpLineRows } from '@/shared/HelpLineRows';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg } from '@/ui-kit/icons/arrows';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type ArticleSection, articleSheet } from './article-sheet';

/** The article on narcissistic relationships, over the whole screen. */
export const ArticleBottomSheet = ({ state }: { state: SheetState }) => (
  <Sheet isTall state={state} title={strings.article_title_read}>
    <Article />
  </Sheet>
);

/** Where the round button leads. */
type Position = 'end' | 'top';

function Article() {
  const scroller = useRef<Scroller>(null);
  const still = useReducedMotion();
  const [position, setPosition] = useState<Position>('end');

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    const isPastHalf = contentOffset.y + layoutMeasurement.height >= contentSize.height / 2;
    setPosition(isPastHalf ? 'top' : 'end');
  };
  const jump = () => {
    if (position === 'end') scroller.current?.scrollToEnd({ animated: !still });
    else scroller.current?.scrollTo({ y: 0, animated: !still });
  };

  return (
    <>
      <JumpButton position={position} onPress={jump} style={{ bottom: height(46) }} />
      <ScrollView
        ref={scroller as never}
        onScroll={follow}
        scrollEventThrottle={32}
        contentContainerStyle={[styles.text, { paddingBottom: height(112) }]}
      >
        <ArticleText />
      </ScrollView>
    </>
  );
}

interface JumpButtonProps {
  position: Position;
  onPress: () => void;
  style: { bottom: number };
}

function JumpButton({ position, onPress, style }: JumpButtonProps) {
  const { Gray02 } = useColors();
  const still = useReducedMotion();
  const isBack = position === 'top';
  return (
    <Touchable
      aria-label={isBack ? strings.toStartOfArticle : strings.toEndOfArticle}
      hitSlop={4}
      onPress={onPress}
      style={[styles.jump, { backgroundColor: Gray02 }, style]}
    >
      <Animated.View
        style={[!still && styles.softly, { transform: [{ rotate: isBack ? '180deg' : '0deg' }] }]}
      >
        <AppIcon icon={DownArrowSvg} size={17} />
      </Animated.View>
    </Touchable>
  );
}

const whomToCall: HelpLine[] = ['familySafety', 'mentalHealth', 'emergencies'];

/** The article's sections, from the right in both languages, whom to call, and questions to go on with. */
const ArticleText = () => (
  <>
    {articleSheet.map((section) => (
      <Section key={section.title ?? section.header} section={section} />
    ))}
    <VariantView variant="Blue03" style={styles.helpLines}>
      <HelpLineRows lines={whomToCall} />
    </VariantView>
    <ActionButton
      kind="secondary"
      btnText={strings.article_title_start}
      onPress={() => navigate('article-details')}
      btnStyle={styles.questions}
    />
  </>
);

function Section({
  section: { header, title, content, footer, footerContent },
}: {
  section: ArticleSection;
}) {
  return (
    <>
      {header ? (
        <AppText
          forcedArabic
          accessibilityRole="header"
          size={21}
          weight="500"
          textAlign="center"
          style={styles.header}
        >
          {header}
        </AppText>
      ) : null}
      {title ? (
        <AppText forcedArabic accessibilityRole="header" size={16} weight="500" style={styles.title}>
          {title}
        </AppText>
      ) : null}
      <Paragraphs texts={content} />
      {footer?.map((text) => (
        <View key={text} style={styles.point}>
          <VariantView variant="BlackBase" style={styles.dot} />
          <AppText forcedArabic size={16} style={styles.pointText}>
            {text}
          </AppText>
        </View>
      ))}
      {footer ? <View style={styles.afterPoints} /> : null}
      {footerContent ? <Paragraphs texts={footerContent} /> : null}
    </>
  );
}

const Paragraphs = ({ texts }: { texts: string[] }) =>
  texts.map((text) => (
    <AppText forcedArabic key={text} size={16} style={styles.paragraph}>
      {text}
    </AppText>
  ));

const line = { lineHeight: width(26), writingDirection: 'rtl' } as const;

const styles = StyleSheet.create({
  text: { paddingHorizontal: across.edge, paddingTop: down.far },
  jump: {
    position: 'absolute',
    zIndex: 1,
    left: across.edge,
    width: width(41),
    height: width(41),
    borderRadius: width(41) / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  softly: { transitionProperty: 'transform', transitionDuration: 250 } as object,
  header: { writingDirection: 'rtl', marginBottom: down.edge },
  title: { ...line, marginBottom: down.close },
  paragraph: { ...line, marginBottom: height(24) },
  point: { flexDirection: 'row-reverse', gap: across.close, marginBottom: height(10) },
  dot: { width: width(8), height: width(8), marginTop: width(9), borderRadius: width(4) },
  pointText: { ...line, flex: 1 },
  afterPoints: { height: height(14) },
  questions: { marginTop: down.apart },
  helpLines: { gap: down.close, padding: across.edge, borderRadius: corner.box },
});
