import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { green, outline, picture } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Appear } from './Appear';

const lookingForIcon = picture(
  24,
  24,
  `<circle cx="12" cy="12" r="9.25" fill="${green}"/><path d="M8 12.25l2.75 2.75L16 9.5" stroke="#fff" stroke-width="2"/>`,
);
const optimizingIcon = outline('M21.25 12A9.25 9.25 0 1 1 12 2.75', { weight: 2.5 });

/** The steps of the search, as the patient reads them. The last one is done when somebody was found, not before. */
export function Description({ isFound }: { isFound: boolean }) {
  const [step, setStep] = useState(0);
  return (
    <View aria-live="polite">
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
    </View>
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
  const finish = useEffectEvent(() => {
    setIsOver(true);
    props.onFinish?.();
  });
  useEffect(() => {
    if (duration === undefined) return;
    const timer = setTimeout(() => finish(), duration);
    return () => clearTimeout(timer);
  }, [duration]);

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

const styles = StyleSheet.create({
  row: { marginBottom: down.apart },
  title: { flexShrink: 1 },
  turningBlue: { transitionProperty: 'color', transitionDuration: 700 } as object,
});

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
