import { StyleSheet, View } from 'react-native';
import Animated, { css, FadeIn, FadeOut, useReducedMotion } from 'react-native-reanimated';
import { IsIos } from '@/foundation/constants';
import { useAfter } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner, down, lift } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { checkIcon, infoIcon } from './transfer-icons';

type Message = '' | 'accepted' | 'rejected';
type Look = { icon: string; disc: ColorName; ink: ColorName; line: [track: ColorName, bar: ColorName] };

const done: Look = { icon: checkIcon, disc: 'Green02', ink: 'GreenBase', line: ['Green02', 'GreenBase'] };
const told: Look = { icon: infoIcon, disc: 'lightBlue', ink: 'BlueBase', line: ['Blue03', 'blue'] };

const wordsOf = (message: Message) => {
  if (message === 'rejected') return [strings.transferred_rejected, strings.transferred_rejected_des];
  return [
    strings.transferred_completed,
    message ? strings.transferred_completed_des : strings.click_to_continue,
  ];
};

const appear = (delay: number, duration = 700) => FadeIn.delay(delay).duration(duration);

/** Milliseconds. */
const STAYS = 4000;

interface SnackBarProps {
  actionMessage: Message;
  /** The host takes it away. */
  onOver: () => void;
}

/** How the move of a session to another consultant ended. */
export function SnackBar({ actionMessage, onOver }: SnackBarProps) {
  const rtl = useRtl();
  useAfter(STAYS, onOver);
  const look = actionMessage === 'rejected' ? told : done;
  const [title, description] = wordsOf(actionMessage);
  return (
    <Animated.View entering={appear(500)} exiting={FadeOut.duration(700)} style={styles.messageContainer}>
      <LiveView role="status" style={styles.box}>
        <Row alignItems="center" style={styles.wrapper}>
          <Animated.View entering={appear(1000)}>
            <VariantView variant={look.disc} style={styles.check}>
              <AppIcon icon={look.icon} size={20} variant={look.ink} variantType="stroke" />
            </VariantView>
          </Animated.View>
          <View style={styles.texts}>
            <Animated.View entering={appear(1200)}>
              <AppText look="text" strong>
                {title}
              </AppText>
            </Animated.View>
            <Animated.View entering={appear(1400)}>
              <AppText look="note" variant="GrayBase">
                {description}
              </AppText>
            </Animated.View>
          </View>
        </Row>
        {actionMessage ? (
          <VariantView variant={look.line[0]} style={[styles.track, rtl && styles.fromRight]}>
            <Progress color={look.line[1]} />
          </VariantView>
        ) : null}
      </LiveView>
    </Animated.View>
  );
}

function Progress({ color }: { color: ColorName }) {
  const still = useReducedMotion();
  return (
    <Animated.View style={[styles.bar, !still && motion.growing]}>
      <VariantView variant={color} style={styles.bar} />
    </Animated.View>
  );
}

const motion = css.create({
  growing: {
    animationName: css.keyframes({ from: { width: '0%' }, to: { width: '100%' } }),
    animationDelay: 1500,
    animationDuration: 2000,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
  },
});

const DISC = width(40);

const styles = StyleSheet.create({
  messageContainer: {
    position: 'absolute',
    bottom: height(IsIos ? 70 : 50),
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: across.edge,
    pointerEvents: 'none',
  },
  box: {
    width: '100%',
    maxWidth: width(374),
    borderRadius: corner.box,
    backgroundColor: 'white',
    ...lift.menu,
    ...clipped,
  },
  wrapper: { gap: across.near, paddingHorizontal: across.edge, paddingVertical: down.edge },
  check: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: down.tight },
  track: { height: 3, alignItems: 'flex-start' },
  fromRight: { alignItems: 'flex-end' },
  bar: { height: 3, width: '100%' },
});
