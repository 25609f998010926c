import { type ReactNode, useState } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { css, FadeIn, FadeOut } from 'react-native-reanimated';
import { recordedAs } from '@/foundation/analytics';
import { IsIos } from '@/foundation/constants';
import { useTimer } from '@/foundation/here';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useCardStyles } from './card-styles';

interface CardFrameProps {
  onPress: () => void;
  isBusy: boolean;
  children: ReactNode;
  /** A control of its own that lies over the card. */
  control?: ReactNode;
}

/** Long enough to tell a tap from a finger that rests on the card. */
const HOLD = 200;
const isStill = Platform.OS === 'android';

// Browsers shrink a pressed view without help, and scroll cards without a transform faster.
const Surface = (IsIos ? Animated.View : View) as typeof Animated.View;
const coming = IsIos ? { entering: FadeIn.duration(400), exiting: FadeOut } : {};
const sunk = { transform: [{ scale: 0.95 }] };
const level = IsIos ? { transform: [{ scale: 1 }] } : undefined;

/** The white card, which is one large button. It shrinks a little while pressed, but not on Android. */
export function CardFrame({ onPress, isBusy, children, control }: CardFrameProps) {
  const look = useCardStyles();
  const [isHeld, setIsHeld] = useState(false);
  const timer = useTimer();
  const hold = (held: boolean) => timer.start(() => setIsHeld(held), HOLD);

  return (
    <Surface {...coming} style={[look.card, styles.softly, isHeld ? sunk : level]}>
      <Touchable
        {...recordedAs('Consultant_Clicked')}
        onPress={onPress}
        onPressIn={isStill ? undefined : () => hold(true)}
        onPressOut={isStill ? undefined : () => hold(false)}
        disabled={isBusy}
        aria-busy={isBusy}
        activeOpacity={1}
        style={look.content}
      >
        {children}
      </Touchable>
      {control}
      {isBusy ? (
        <Animated.View style={[styles.cover, animations.appear]}>
          <AppSpinner />
        </Animated.View>
      ) : null}
    </Surface>
  );
}

const styles = StyleSheet.create({
  softly: { transitionProperty: 'transform', transitionDuration: '250ms' } as ViewStyle,
  cover: {
    position: 'absolute',
    inset: 0,
    borderRadius: 8,
    backgroundColor: '#0A132630',
    alignItems: 'center',
    justifyContent: 'center',
  },
});

// After a quick reply no cover shows at all.
const animations = css.create({
  appear: {
    animationName: css.keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }),
    animationDuration: '200ms',
    animationDelay: '150ms',
    animationFillMode: 'both',
  },
});
