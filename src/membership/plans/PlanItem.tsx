import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { getDiscountLabel } from '@/server/consultants';
import { type HalvioPlusPlan } from '@/server/membership';
import { Amount } from '@/shared/price/Amount';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { halvioPlusGoldIcon, halvioPlusSilverIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { checkMarkIcon } from '../icons';
import { getFreeSessionsLabel } from '../plan-labels';

export const PLAN_WIDTH = 2 * width(128) + width(10);
const TURNING_SIDE = 2.3 * width(128);
/** Milliseconds for a whole turn of the frame. */
const TURN = 10_000;

interface PlanItemProps {
  item: HalvioPlusPlan;
  index: number;
  /** Which place of the row is in the middle. */
  translateX: SharedValue<number>;
}

/** A plan with its price. The chosen one has a turning frame, the others fade into the blue behind them. */
export function PlanItem({ item, index, translateX }: PlanItemProps) {
  const rtl = useRtl();
  const language = useLang();
  const turn = useTurn();
  const frame = useAnimatedStyle(() => {
    const away = Math.abs(translateX.get() - index);
    return {
      opacity: interpolate(away, [0, 1], [1, 0], Extrapolation.CLAMP),
      transform: [{ rotate: `${turn.get()}deg` }],
    };
  }, [index, translateX, turn]);
  const face = useAnimatedStyle(
    () => ({
      opacity: interpolate(Math.abs(translateX.get() - index), [0, 1], [1, 0.7], Extrapolation.CLAMP),
    }),
    [index, translateX],
  );
  const isGold = item.type === 'GOLD';
  return (
    <View style={styles.card}>
      <Animated.View style={[styles.turning, frame]}>
        <LinearGradient
          colors={['#FFA058', '#FFA058', '#93F6F7', '#3377F5', '#FF85EF', '#FF85EF']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <View style={[styles.panel, styles.blue]} />
      <Animated.View style={[styles.panel, styles.white, face]} />
      <View style={styles.contents}>
        <Row alignItems="center" style={styles.upper}>
          <AppIcon icon={isGold ? halvioPlusGoldIcon : halvioPlusSilverIcon} size={48} />
          <View style={styles.words}>
            <Row alignItems="center" style={styles.name}>
              <AppText look="text" strong>
                {isGold ? strings.gold : strings.silver}
              </AppText>
              {isGold ? <Pill ground="Green02">{strings.mostPopular}</Pill> : null}
            </Row>
            <Row alignItems="center" style={styles.price}>
              <Amount look="subject">{item.price.newPrice}</Amount>
              <AppText look="text">{`/ ${item.expirationLabel[language]}`}</AppText>
            </Row>
          </View>
        </Row>
        <Row alignItems="center" style={styles.lower}>
          <AppIcon icon={checkMarkIcon} size={20} />
          <AppText look="text" strong numberOfLines={1} style={styles.period}>
            {getFreeSessionsLabel(item.sessions, rtl) ?? getDiscountLabel(item.amount, rtl)}
          </AppText>
          {isGold ? <Pill ground="Blue03">{strings.new.toUpperCase()}</Pill> : null}
        </Row>
      </View>
    </View>
  );
}

const Pill = ({ ground, children }: { ground: ColorName; children: string }) => (
  <VariantView variant={ground} style={styles.pill}>
    <AppText look="badge">{children}</AppText>
  </VariantView>
);

/** Degrees, round and round. It stands still for those who asked for that. */
function useTurn() {
  const turn = useSharedValue(0);
  const still = useReducedMotion();
  useEffect(() => {
    if (still) return undefined;
    turn.set(withRepeat(withTiming(360, { duration: TURN, easing: Easing.linear }), -1));
    return () => cancelAnimation(turn);
  }, [turn, still]);
  return turn;
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    marginHorizontal: across.close,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
    ...clipped,
  },
  turning: { position: 'absolute', width: TURNING_SIDE, height: TURNING_SIDE },
  panel: { position: 'absolute', top: 3, bottom: 3, left: 3, right: 3, borderRadius: corner.box },
  blue: { backgroundColor: '#2970FF' },
  white: { backgroundColor: 'white' },
  contents: { width: '100%', padding: across.edge, gap: down.edge },
  upper: { gap: across.near },
  words: { flex: 1, gap: down.tight },
  name: { gap: across.close, flexWrap: 'wrap' },
  price: { flexWrap: 'wrap', columnGap: across.tight },
  period: { flexShrink: 1 },
  lower: { gap: across.close },
  pill: { paddingHorizontal: across.close, borderRadius: corner.round },
});
