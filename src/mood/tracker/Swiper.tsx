import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { writingArabicIcon, writingEnglishIcon } from '../chat/icons';
import { WelcomeMessage } from '../sheet/WelcomeMessage';
import { MoodTrackerModalContext } from './mood-tracker-modal-context';

/**
 * Tells what the mood tracker is, in three slides.
 * @deprecated Nothing uses it; take `WelcomeMessage`.
 */
export function Swiper() {
  const [currentIndex, setCurrentIndex] = useState(0);
  const position = useSharedValue(0);
  const slides = [
    { name: strings.moodTracker, contents: <IntroSlide onNext={() => setCurrentIndex(1)} /> },
    { name: strings.howAreYouToday, contents: <WelcomeMessage /> },
    { name: strings.moodTrackerSoon, contents: <Soon /> },
  ];
  const state = {
    currentIndex,
    firstScreenIsFocused: currentIndex === 0,
    secondScreenIsFocused: currentIndex === 1,
    thirdScreenIsFocused: currentIndex === 2,
  };
  return (
    <MoodTrackerModalContext value={state}>
      <PageRow index={currentIndex} onSwipe={setCurrentIndex} position={position}>
        {slides.map(({ name, contents }, at) => (
          <FromFirstSight key={name} isActive={at === currentIndex}>
            {contents}
          </FromFirstSight>
        ))}
      </PageRow>
      <SwiperIndicator
        names={slides.map(({ name }) => name)}
        index={currentIndex}
        position={position}
        onPress={setCurrentIndex}
      />
    </MoodTrackerModalContext>
  );
}

/** A slide begins to move when it is first seen. */
function FromFirstSight({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  const [wasSeen, setWasSeen] = useState(isActive);
  if (isActive && !wasSeen) setWasSeen(true);
  return (
    <Page isActive={isActive}>
      <View style={styles.slide}>{wasSeen ? children : null}</View>
    </Page>
  );
}

const IntroSlide = ({ onNext }: { onNext: () => void }) => (
  <FadeIn duration={700} style={styles.intro}>
    <AppIcon icon={useRtl() ? writingArabicIcon : writingEnglishIcon} size={width(260)} />
    <AppText look="title" accessibilityRole="header" textAlign="center">
      {strings.moodTracker}
    </AppText>
    <AppText look="text" variant="Black02" textAlign="center">
      {strings.moodTrackerIntro}
    </AppText>
    <ActionButton btnText={strings.next} onPress={onNext} btnStyle={styles.next} />
  </FadeIn>
);

const Soon = () => (
  <AppText look="title" size={40} textAlign="center">
    {strings.moodTrackerSoon}
  </AppText>
);

interface SwiperIndicatorProps {
  names: string[];
  index: number;
  position: SharedValue<number>;
  onPress: (index: number) => void;
}

/** A dot for each slide, for those who don't swipe. */
const SwiperIndicator = ({ names, index, position, onPress }: SwiperIndicatorProps) => (
  <Row role="tablist" aria-label={strings.moodTrackerSlides} justifyContent="center">
    {names.map((name, at) => (
      <Touchable
        key={name}
        accessibilityRole="tab"
        aria-label={name}
        aria-selected={at === index}
        onPress={() => onPress(at)}
        style={styles.place}
      >
        <Dot index={at} position={position} />
      </Touchable>
    ))}
  </Row>
);

function Dot({ index, position }: { index: number; position: SharedValue<number> }) {
  const grown = useAnimatedStyle(() => {
    const away = Math.abs(position.get() - index);
    return {
      width: interpolate(away, [0, 1], [LONG, SHORT], 'clamp'),
      opacity: interpolate(away, [0, 1], [1, 0.3], 'clamp'),
    };
  }, [index, position]);
  return (
    <Animated.View style={[styles.dot, grown]}>
      <VariantView variant="BlackBase" style={styles.whole} />
    </Animated.View>
  );
}

const SHORT = width(12);
const LONG = width(25);

const styles = StyleSheet.create({
  slide: { flex: 1, justifyContent: 'center', paddingHorizontal: across.edge },
  intro: { alignItems: 'center', gap: down.near },
  next: { alignSelf: 'stretch', marginTop: down.apart },
  place: { minHeight: TOUCH, justifyContent: 'center', paddingHorizontal: across.tight },
  dot: { height: SHORT, borderRadius: corner.round, overflow: 'hidden' },
  whole: { flex: 1 },
});
