/*
 * Shows three intro pages in a row that can be swiped, with a footer below them in the tree. One
 * index in IntroTaps drives both: swipes set it directly, the next button raises it by one. A
 * page's contents are mounted when the page first becomes active and stay mounted afterwards. The
 * second and third page get their drawings through LaterDrawing, and a timer asks for those
 * drawings in advance.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { width } from '@/foundation/sizing';
import { IntroSliderFooter } from './IntroSliderFooter';
import { loadLaterDrawings, loadSecondDrawing, loadThirdDrawing } from './later-drawings';
import { FadingCircle } from './FadingCircle';
import { IntroPage } from './IntroPage';
import { LaterDrawing } from './LaterDrawing';

/**
 * The order here is the order of the pages. The components are function declarations further down,
 * which are hoisted; as arrow constants they would not exist yet when this line runs.
 */
const pages = [FirstIntroSliderItem, SecondIntroSliderScreen, ThirdIntroSliderScreen];
const last = pages.length - 1;

/** The pages side by side under their footer. */
export function IntroTaps({ handelNextStep }: { handelNextStep: () => void }) {
  const rtl = useRtl();
  // A place in `pages`, not a place on the screen: 0 is the first page in either direction of
  // reading.
  const [index, setIndex] = useState(0);
  // A head start for the drawings. Whoever turns the page within 1.5 seconds still gets one,
  // because LaterDrawing calls its loader itself. Leaving earlier cancels the timer.
  useEffect(() => {
    const timer = setTimeout(loadLaterDrawings, 1500);
    return () => clearTimeout(timer);
  }, []);

  // From right to left the footer gets the mirrored index: with three pages, 0 becomes 2 and 2
  // becomes 0. The next button still counts upwards, and stops at 2.
  return (
    <View style={styles.frame}>
      <PageRow index={index} onSwipe={setIndex}>
        {pages.map((Contents, at) => (
          <FromFirstSight key={at} isActive={at === index}>
            <Contents />
          </FromFirstSight>
        ))}
      </PageRow>
      <IntroSliderFooter
        activeIndex={rtl ? last - index : index}
        // Two quick presses are two pages, also where a slow phone hasn’t drawn the first yet.
        handelNextPress={() => setIndex((shown) => Math.min(shown + 1, last))}
        handelNextStep={handelNextStep}
      />
    </View>
  );
}

/** A page is drawn when it first comes into view, so that its animation is seen, and stays. */
function FromFirstSight({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  const [wasSeen, setWasSeen] = useState(isActive);
  // Setting state while rendering makes React render again at once, without showing the empty page
  // first. The check of wasSeen ends that loop, and since nothing sets it back, returning to a
  // page doesn't mount it anew.
  if (isActive && !wasSeen) setWasSeen(true);
  return <Page isActive={isActive}>{wasSeen ? children : null}</Page>;
}

function FirstIntroSliderItem() {
  return (
    <IntroPage
      title={['أفضل المختصين المرخصين', 'The best licensed counselors']}
      text={[
        'الشبكة الأشمل من المختصين النفسيين والاجتماعيين المرخصين والمعتمدين ذوي الكفاءة المهنية العالية',
        'A network of highly professional licensed and certified psychologists, social workers and doctors.',
      ]}
    >
      <FadingCircle />
    </IntroPage>
  );
}

function SecondIntroSliderScreen() {
  return (
    <IntroPage
      title={['جلسات فورية ومجدولة', 'Scheduled and Instant sessions']}
      titleSpace={width(16)}
      text={[
        'جلسات نفسية وعاطفية وزوجية، فورية خلال 60 دقيقة للحالات الطارئة. أو مجدولة. حسب الحالة والمختص والتوقيت المناسب',
        'Psychological, emotional and couple sessions. Instant sessions within 60 minutes for emergencies or scheduled. At the time and counselors of your choice.',
      ]}
    >
      <LaterDrawing load={loadSecondDrawing} />
    </IntroPage>
  );
}

function ThirdIntroSliderScreen() {
  return (
    <IntroPage
      title={['خصوصية كاملة', 'Complete Privacy']}
      text={[
        'جميع المحادثات والبيانات الحساسة يتم تشفيرها بشكل كامل عن طريق التشفير الثنائي(E2E encryption).',
        'All conversation and sensitive data are end to end encrypted.',
      ]}
    >
      <LaterDrawing load={loadThirdDrawing} />
    </IntroPage>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
