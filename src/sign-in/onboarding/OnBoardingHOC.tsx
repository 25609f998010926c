import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { useAfter } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { down } from '@/foundation/look';
import { designHeight, height, screenHeight, useCustomInsets, width } from '@/foundation/sizing';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { isPatientAwaited } from '@/server/session/coming-back';
import { isSignInLeft } from '@/sign-in/pager/kept-state';
import { loadPager } from '@/sign-in/pager/SignInPager';
import { LanguageMenu } from '@/ui-kit/language/LanguageMenu';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Entering } from '../intro/Entering';
import { FadingCircle } from '../intro/FadingCircle';
import { IntroSliderFooter } from '../intro/IntroSliderFooter';
import { riseIn } from '../intro/motion';
import { useIntroStyle } from '../intro/use-intro-style';
import { OnBoardingModals } from '../pager/SignInSheet';

/** The intro. It becomes a card on black while the sign-in sheet opens over it. */
export function OnBoardingHOC() {
  const { top, bottom } = useCustomInsets();
  const loginModalState = useSheet();
  const translateYModal = useSharedValue(0);

  // The sheet opens by itself after a company's link, an expired session or an interrupted sign-in.
  const { businessEmployeeMagicToken } = useStoredUtils();
  const openSheet = useEffectEvent(loginModalState.open);
  useEffect(() => {
    if (businessEmployeeMagicToken || isSignInLeft() || isPatientAwaited()) openSheet();
  }, [businessEmployeeMagicToken]);

  useAfter(1000, () => void loadPager().catch(() => {}));

  return (
    <RecedingPage behind={translateYModal} style={{ paddingTop: top, paddingBottom: bottom }}>
      <OnBoardingModals loginModalState={loginModalState} translateYModal={translateYModal} />
      <LanguageMenu />
      <IntroSlider openLoginModal={loginModalState.open} />
    </RecedingPage>
  );
}

/** Milliseconds without any page, before the pages are drawn for the other direction. */
const PAUSE = 200;

/** The three pages that a person without an account sees first. */
export function IntroSlider({ openLoginModal }: { openLoginModal: () => void }) {
  const rtl = useRtl();
  const [laidOut, setLaidOut] = useState<{ rtl: boolean }>();
  useAfter(PAUSE, () => setLaidOut({ rtl }), [rtl]);

  const handelNextStep = () => {
    openLoginModal();
    report(signInEvents.started);
  };
  return laidOut?.rtl === rtl ? <IntroTaps handelNextStep={handelNextStep} /> : null;
}

const pages = [FirstIntroSliderItem, SecondIntroSliderScreen, ThirdIntroSliderScreen];
const last = pages.length - 1;

/** The pages side by side under their footer. */
function IntroTaps({ handelNextStep }: { handelNextStep: () => void }) {
  const rtl = useRtl();
  const [index, setIndex] = useState(0);
  useAfter(1500, loadLaterDrawings);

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
        // Two quick presses turn two pages, even if a slow phone hasn’t drawn the first one yet.
        handelNextPress={() => setIndex((shown) => Math.min(shown + 1, last))}
        handelNextStep={handelNextStep}
      />
    </View>
  );
}

/** Drawn when the page first comes into view, so that its animation is seen. After that it stays. */
function FromFirstSight({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  const [wasSeen, setWasSeen] = useState(isActive);
  if (isActive && !wasSeen) setWasSeen(true);
  return (
    <Page isActive={isActive} takesFocus>
      {wasSeen ? children : null}
    </Page>
  );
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

/** The footer lies over the pages, which leave this much room for it. */
const FOOTER_HEIGHT = height(190);

const distance = (280 * screenHeight) / designHeight;
const titleMotion = riseIn(distance, 450);
const textMotion = riseIn(distance, 550, 450);

interface IntroPageProps {
  children: ReactNode;
  title: readonly [ar: string, en: string];
  text: readonly [ar: string, en: string];
  /** The space on both sides of the title. */
  titleSpace?: number;
}

/** A drawing over a title and a text. */
function IntroPage({ children, title, text, titleSpace = 0 }: IntroPageProps) {
  const language = useRtl() ? 0 : 1;
  return (
    <View style={styles.page}>
      <View style={styles.top} />
      <Fitted>{children}</Fitted>
      <Entering motion={titleMotion} style={{ paddingHorizontal: titleSpace }}>
        <AppText
          accessibilityRole="header"
          aria-level={1}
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

/** In a low window the drawing becomes smaller, and everything else stays. */
function Fitted({ children }: { children: ReactNode }) {
  const { circleBox } = useIntroStyle();
  const whole = circleBox.height + circleBox.marginBottom;
  const [room, setRoom] = useState(whole);
  const scale = Math.min(1, room / whole);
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

/** Keeps the place of a drawing until it has loaded. Without a connection the place stays empty. */
function LaterDrawing({ load }: { load: () => Promise<ComponentType> }) {
  const { circleBox } = useIntroStyle();
  const [Drawing, setDrawing] = useState<ComponentType>();
  useEffect(() => {
    load().then(
      (drawing) => setDrawing(() => drawing),
      () => {},
    );
  }, [load]);
  return Drawing ? <Drawing /> : <View style={circleBox} />;
}

/** The first page doesn't need these. They are loaded while the patient reads it. */
const loadSecondDrawing = async () =>
  (await import('../intro/FadingCircleSecondIntro')).FadingCircleSecondIntro;

const loadThirdDrawing = async () => (await import('../intro/FadingCircleThirdIntro')).FadingCircleThirdIntro;

function loadLaterDrawings() {
  for (const load of [loadSecondDrawing, loadThirdDrawing]) load().catch(() => {});
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  page: { flex: 1, alignItems: 'center', paddingBottom: FOOTER_HEIGHT },
  top: { height: height(50), flexShrink: 1 },
  title: { marginTop: height(30), marginBottom: down.edge },
  text: { width: '90%' },
});
