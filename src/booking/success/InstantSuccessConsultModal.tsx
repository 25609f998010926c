import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { usePaymentContext } from '@/checkout/payment-context';
import { useAfter } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { type AppointmentRecord, useAppSelector } from '@/foundation/store';
import { useInstantImagesSelector } from '@/foundation/store/slices/instant-images';
import { strings } from '@/foundation/strings';
import { useRecentConsultants } from '@/server/consultants';
import { InstanceRenderImages } from '@/shared/matching/InstanceRenderImages';
import { InstanceSvg } from '@/shared/matching/InstanceSvg';
import { useOff, wordsOfOff } from '@/shared/sessions/awaited';
import { CalledOff } from '@/shared/sessions/CalledOff';
import { DontWait } from '@/shared/sessions/DontWait';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { green, outline, picture } from '@/ui-kit/icons/draw';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { useMatch } from './use-match';

/**
 * Rises over the payment screen once an instant session is paid, and waits until a consultant takes it. Every way out
 * leads on, none back to what is paid already.
 */
export function InstantSuccessConsultModal() {
  const { isSuccessInstanceAppointment, setIsSuccessInstanceAppointment, instantAppointmentId } =
    usePaymentContext();
  const navigation = useRootNavigation();
  const isFocused = useIsFocused();
  const asksForHelp = useRef(false);

  const gotoAppointmentScreen = () => setIsSuccessInstanceAppointment(false);
  const goOn = () => {
    // The tabs follow each object once: after a second session, the same one would lead home.
    const appointmentsTab = { screen: TabsLabel.APPOINTMENTS };
    if (!asksForHelp.current) return navigation.popTo('home-bottom-tabs', appointmentsTab);
    const help = { name: 'HelpCenter', params: { appointmentId: instantAppointmentId } } as const;
    navigation.reset({ index: 1, routes: [{ name: 'home-bottom-tabs', params: appointmentsTab }, help] });
  };

  const match = useMatch(instantAppointmentId);
  const off = useOff(instantAppointmentId);
  const [calledOff, setCalledOff] = useState(off);
  // A closing sheet goes on saying what it said. News that comes then would count as read.
  if (isSuccessInstanceAppointment && off !== calledOff) setCalledOff(off);
  const leave = useEffectEvent(gotoAppointmentScreen);
  // A patient who has opened something else meanwhile is led on when they come back.
  const isTime = match === 'ready' && isFocused && !calledOff;
  useEffect(() => {
    if (isTime) leave();
  }, [isTime]);

  return (
    <Sheet
      isTall
      hidesTitle
      title={calledOff ? wordsOfOff(calledOff).title : strings.looking_for_therapist}
      state={{
        show: isSuccessInstanceAppointment,
        onClose: gotoAppointmentScreen,
        onCloseAnimationFinished: goOn,
      }}
    >
      <Search
        isFound={match !== 'searching'}
        calledOff={calledOff}
        onAppointments={gotoAppointmentScreen}
        onHelp={() => {
          asksForHelp.current = true;
          gotoAppointmentScreen();
        }}
      />
    </Sheet>
  );
}

interface SearchProps {
  isFound: boolean;
  /** The session, once nobody will come to it. */
  calledOff: AppointmentRecord | undefined;
  onAppointments: () => void;
  onHelp: () => void;
}

function Search({ isFound, calledOff, onAppointments, onHelp }: SearchProps) {
  const { images } = useInstantImagesSelector();
  const { isLoading, isPaused } = useRecentConsultants();
  if (calledOff) {
    return (
      <>
        <ScrollView contentContainerStyle={styles.calledOff}>
          <CalledOff session={calledOff} onHelp={onHelp} />
        </ScrollView>
        <View style={styles.foot}>
          <ActionButton btnText={strings.myAppointmets} onPress={onAppointments} />
        </View>
      </>
    );
  }
  if (isLoading && !isPaused) return <AppLoading />;
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
        <TitleHeader />
        <Appear delay={1000} duration={600} style={styles.ring}>
          <InstanceSvg showContent />
          <InstanceRenderImages images={images} size={165} />
        </Appear>
        <Description isFound={isFound} />
      </ScrollView>
      <Appear delay={700} duration={1500} from={down.far}>
        <ActionsButtons {...{ onAppointments, onHelp }} />
      </Appear>
    </>
  );
}

function TitleHeader() {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  return (
    <View>
      <Appear delay={300} duration={500}>
        <AppText look="headline" textAlign="center">
          {strings.looking_for_therapist}
        </AppText>
      </Appear>
      <Appear delay={700} duration={700} style={styles.hint}>
        <AppText aria-live="polite" look="text" variant="Black02" textAlign="center">
          {isConnected ? strings.looking_for_therapist_dec : strings.searchOffline}
        </AppText>
        <DontWait textAlign="center" />
      </Appear>
    </View>
  );
}

function ActionsButtons({ onAppointments, onHelp }: Pick<SearchProps, 'onAppointments' | 'onHelp'>) {
  return (
    <Row style={styles.buttons}>
      <View style={styles.half}>
        <ActionButton btnText={strings.myAppointmets} onPress={onAppointments} />
      </View>
      <View style={styles.half}>
        <ActionButton kind="secondary" btnText={strings.need_help} onPress={onHelp} />
      </View>
    </Row>
  );
}

const lookingForIcon = picture(
  24,
  24,
  `<circle cx="12" cy="12" r="9.25" fill="${green}"/><path d="M8 12.25l2.75 2.75L16 9.5" stroke="#fff" stroke-width="2"/>`,
);
const optimizingIcon = outline('M21.25 12A9.25 9.25 0 1 1 12 2.75', { weight: 2.5 });

/** The steps of the search, as the patient reads them. The last one is done once a specialist was found. */
function Description({ isFound }: { isFound: boolean }) {
  const [step, setStep] = useState(0);
  return (
    <LiveView aria-live="polite">
      <AddDescription
        title={strings.looking_for_therapist1}
        iconSize={20}
        delay={900}
        duration={30_000}
        isActive={step === 0}
        isFound={isFound}
        onFinish={() => setStep(1)}
      />
      <AddDescription
        title={strings.optimizing_your_experience}
        delay={1000}
        duration={60_000}
        isActive={step === 1}
        isFound={isFound}
        onFinish={() => setStep(2)}
      />
      <AddDescription
        title={strings.finding_your_best_match}
        delay={1100}
        isActive={step === 2}
        isFound={isFound}
      />
    </LiveView>
  );
}

interface AddDescriptionProps {
  title: string;
  iconSize?: number;
  /** Milliseconds until the row appears. */
  delay: number;
  /** Milliseconds until the step is done. Without it only a match ends it. */
  duration?: number;
  isActive: boolean;
  isFound: boolean;
  onFinish?: () => void;
}

function AddDescription(props: AddDescriptionProps) {
  const { title, iconSize = 18, delay, duration, isActive, isFound } = props;
  const still = useReducedMotion();
  const [isOver, setIsOver] = useState(false);
  useAfter(duration, () => {
    setIsOver(true);
    props.onFinish?.();
  });

  const isDone = isOver || isFound;
  return (
    <Appear delay={delay} duration={500} from={down.edge}>
      <Row alignItems="center" justifyContent="space-between" style={styles.row}>
        <AppText
          animated
          look="body"
          variant={isActive || isDone ? 'BlueBase' : 'GrayBase'}
          style={[styles.title, styles.turningBlue as object]}
        >
          {title}
        </AppText>
        <Appear
          key={String(isDone)}
          role="img"
          aria-label={isDone ? strings.done : strings.loadingNow}
          delay={0}
          duration={700}
        >
          <Animated.View style={isActive && !isDone && !still && turning.icon}>
            <AppIcon
              icon={isDone ? lookingForIcon : optimizingIcon}
              size={iconSize}
              {...(isDone ? {} : { variant: isActive ? 'BlueBase' : 'Gray01', variantType: 'stroke' })}
            />
          </Animated.View>
        </Appear>
      </Row>
    </Appear>
  );
}

const turning = css.create({
  icon: {
    animationName: css.keyframes({
      from: { transform: [{ rotate: '0deg' }] },
      to: { transform: [{ rotate: '360deg' }] },
    }),
    animationDuration: '1.1s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});

interface AppearProps extends ViewProps {
  /** Milliseconds, as `duration`. */
  delay: number;
  duration: number;
  /** How many points it comes up from below. */
  from?: number;
}

/** A part that comes in its turn. */
function Appear({ delay, duration, from = 0, style, ...rest }: AppearProps) {
  const still = useReducedMotion();
  const appearing = {
    animationName: css.keyframes({
      from: { opacity: 0, transform: [{ translateY: from }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    }),
    animationDelay: delay,
    animationDuration: duration,
    animationFillMode: 'backwards',
  } as const;
  return <Animated.View {...rest} style={[style, !still && appearing]} />;
}

const styles = StyleSheet.create({
  contents: { flexGrow: 1, justifyContent: 'space-evenly', gap: down.far, padding: across.edge },
  calledOff: { padding: across.edge },
  foot: { padding: across.edge },
  hint: { marginTop: down.near, gap: down.near },
  ring: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  buttons: { gap: across.near, padding: across.edge },
  half: { flex: 1 },
  row: { marginBottom: down.apart },
  title: { flexShrink: 1 },
  turningBlue: { transitionProperty: 'color', transitionDuration: 700 } as object,
});
