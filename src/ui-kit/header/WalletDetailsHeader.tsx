/*
 * Draws a header with a back bar, a large title below it and, on the wallet's own screen, a
 * greeting and the total. The bar gets no title, since the large one takes that role. If the
 * caller passes a shared value and a range, `Collapsing` wraps the title and moves it on the UI
 * thread, without rendering React again.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { height, isIpad, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isIos } from '@/platform/device';
import { useLiveWindow } from '@/platform/window';
import { sarIcon } from '@/ui-kit/icons/money';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { AppHeader } from './AppHeader';

export interface WalletDetailsHeaderProps {
  /** While this runs through `inputRange`, the title moves up to the back arrow. */
  animatedValue?: SharedValue<number>;
  /**
   * Needed together with `animatedValue`. With one of the two missing the title stays where it is.
   */
  inputRange?: readonly [from: number, to: number];
  /** If missing, this is the wallet's header and shows its total. */
  headerTitle?: string;
  /**
   * Ignored when there is a `headerTitle`.
   */
  totalwallet?: number;
  /** Dark text on white. */
  reverseColor?: boolean;
  showHello?: boolean;
  /** The height of the part under the bar, in points of the device. */
  subContainerHeight?: number;
}

/** The large header on the screen's own dark colour. */
export function WalletDetailsHeader(props: WalletDetailsHeaderProps) {
  const { animatedValue, inputRange, headerTitle, reverseColor = false } = props;
  // A palette name, which the texts take as it is. The back arrow and the riyal sign need the
  // colour itself, so they look it up in `colors`.
  const color = reverseColor ? 'fontDark' : 'white';
  const colors = useColors();
  // With `||` an empty title counts as missing too, which matches the check that shows the total
  // below.
  const name = headerTitle || strings.wallet;
  usePageTitle(name);
  const title = (
    <AppText
      accessibilityRole="header"
      aria-level={1}
      variant={color}
      look="title"
      size={isIpad ? 24 : 28}
      weight="700"
    >
      {name}
    </AppText>
  );
  return (
    <VariantView variant={reverseColor ? 'white' : undefined}>
      <AppHeader hideBorder colorFont={colors[color]} />
      <View style={[styles.block, { height: props.subContainerHeight }]}>
        {props.showHello ? <Greeting /> : null}
        {animatedValue && inputRange ? (
          <Collapsing position={animatedValue} range={inputRange}>
            {title}
          </Collapsing>
        ) : (
          title
        )}
        {headerTitle ? null : <Total amount={props.totalwallet} color={color} />}
      </View>
    </VariantView>
  );
}

function Greeting() {
  // Without a user or a name just the salutation remains.
  const name = useAppSelector((state) => state.auth.user?.user.name);
  const isGuest = useAppSelector((state) => state.utils.noLoginUser);
  return (
    <AppText
      look="text"
      variant="WhiteBase"
      numberOfLines={1}
    >{`${isGuest ? strings.hi : strings.HI} ${name ?? ''}`}</AppText>
  );
}

/**
 * The large title has size 28 on phones, so this factor brings it down to 17.
 */
const COLLAPSED = 17 / 28;
interface CollapsingProps {
  position: SharedValue<number>;
  range: readonly [from: number, to: number];
  children: ReactNode;
}

function Collapsing({ position, range, children }: CollapsingProps) {
  const rtl = useRtl();
  const window = useLiveWindow();
  // Scaling keeps the middle of the title in place. So it has to move, until it starts beside the arrow.
  const lost = (window.width - width(32)) * (1 - COLLAPSED);
  // With a window of 375 and width(32) = 32, the title loses 343 × 11/28 = 134.75, so its left
  // edge comes in by 67.375. Moving by 32 − 67.375 = −35.375 leaves that edge 32 from where it
  // was. From right to left the sign flips.
  const aside = (rtl ? -1 : 1) * (width(32) - lost / 2);
  const rise = height(isIos ? (rtl ? 56 : 54) : 52);
  // Taken apart into numbers for the dependencies below: a caller may pass a new array on each
  // render, and equal numbers don't rebuild the animated style.
  const [from, to] = range;
  const collapsing = useAnimatedStyle(() => {
    // Runs from the resting value to the collapsed one and stops at both ends. In a range of 0 to
    // 100, position 50 gives a scale of about 0.80, and positions above 100 keep 17/28.
    const follow = (rest: number, collapsed: number) =>
      interpolate(position.get(), [from, to], [rest, collapsed], Extrapolation.CLAMP);
    // Both moves stand before the scale, so they count in full points. After it they would shrink
    // with the title.
    return {
      transform: [
        { translateY: follow(0, -rise) },
        { translateX: follow(0, aside) },
        { scale: follow(1, COLLAPSED) },
      ],
    };
  }, [position, from, to, rise, aside]);
  return <Animated.View style={collapsing}>{children}</Animated.View>;
}

/** The sign stands left of the amount in both languages. */
function Total({ amount, color }: { amount?: number; color: 'white' | 'fontDark' }) {
  const colors = useColors();
  const rtl = useRtl();
  const side = width(isIpad ? 35 : 44);
  // A missing amount gives an empty text, so the sign stands alone. Whole numbers stay as they
  // are, and those with a decimal point get two places: 150 shows as 150, 150.5 as 150.50 and
  // 99.999 as 100.00.
  const text = String(amount ?? '');
  return (
    <View style={[styles.total, { alignSelf: rtl ? 'flex-end' : 'flex-start' }]}>
      <SvgMarkup xml={sarIcon} width={side} height={side} fill={colors[color]} />
      <AppText
        variant={color}
        look="title"
        size={isIpad ? 35 : 44}
        weight="700"
        numberOfLines={1}
        textAlign="left"
      >
        {text.includes('.') ? amount?.toFixed(2) : text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: down.close, paddingHorizontal: across.edge },
  total: { flexDirection: 'row', alignItems: 'center', gap: across.tight, marginTop: down.far },
});
