import { type LayoutChangeEvent, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { useRtl } from '@/foundation/language';
import { useCustomInsets, useIsBigScreen, width, widthForReAnimated } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { backArrow } from '@/ui-kit/header/back-arrow';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { consultantName } from './consultant-name';
import { BAR, NAME_LINE, NAME_TOP, useCollapse } from './header-place';
import { ShareButton } from './ShareButton';

interface ProfileHeaderProps {
  /** How far the page has been scrolled. */
  translationY: SharedValue<number>;
}

/** Lies over the page. While that scrolls, the name rises from below the picture into the header, which turns blue. */
export function ProfileHeader({ translationY }: ProfileHeaderProps) {
  const { consultant } = useConsultantProfileContext();
  const { top } = useCustomInsets();
  const rtl = useRtl();
  const colors = useColors();
  const name = consultantName(consultant);
  const { bar, shade, circle, place, text, onNameLayout } = useHeaderMotion(translationY);
  usePageTitle(name);

  return (
    <Animated.View style={[styles.header, { paddingTop: top }, bar]}>
      <Animated.View style={[styles.shade, shade]} />
      <AppHeader
        hideBorder
        titleComponent={<View />}
        customBackIcon={
          <Animated.View style={[styles.circle, circle]}>
            <View style={rtl ? undefined : styles.turned}>
              <SvgMarkup xml={backArrow(colors.white)} width={width(24)} height={width(24)} />
            </View>
          </Animated.View>
        }
        secondIconComponent={<ShareButton style={[styles.circle, circle as ViewStyle]} />}
        style={styles.row}
      />
      <Animated.View
        onLayout={onNameLayout}
        style={[styles.name, { top: top + NAME_TOP }, rtl ? styles.fromRight : styles.fromLeft, place]}
      >
        <AppText
          accessibilityRole="header"
          animated
          look="body"
          strong
          numberOfLines={2}
          style={text as TextStyle}
        >
          {name}
        </AppText>
      </Animated.View>
    </Animated.View>
  );
}

/** Everything here runs on the animation thread: scrolling draws nothing anew. */
function useHeaderMotion(translationY: SharedValue<number>) {
  const { distance } = useCollapse();
  const { screenWidth } = useIsBigScreen();
  const { BlueBase, BlackBase, white } = useColors();
  const side = useRtl() ? 1 : -1;
  const nameCurrentPosition = useSharedValue(0);
  const nameHeight = useSharedValue(NAME_LINE);
  const onNameLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    nameCurrentPosition.set(nativeEvent.layout.width);
    nameHeight.set(nativeEvent.layout.height);
  };
  const points = [widthForReAnimated(-300), widthForReAnimated(1), distance];
  const blend = (offset: number, from: string, to: string) => {
    'worklet';
    return interpolateColor(offset, points, [from, from, to]);
  };

  const bar = useAnimatedStyle(
    () => ({ backgroundColor: blend(translationY.get(), `${BlueBase}00`, BlueBase) }),
    [distance, BlueBase],
  );
  const shade = useAnimatedStyle(
    () => ({ opacity: interpolate(translationY.get(), [0, distance], [0, 1], Extrapolation.CLAMP) }),
    [distance],
  );
  const circle = useAnimatedStyle(
    () => ({ backgroundColor: blend(translationY.get(), 'rgba(0,0,0,0.4)', 'rgba(0,0,0,0)') }),
    [distance],
  );
  // Dark over the white page, and white once the header is behind it.
  const text = useAnimatedStyle(() => {
    const entering = [distance - BAR + NAME_TOP, distance];
    return { color: interpolateColor(translationY.get(), entering, [BlackBase, white]) };
  }, [distance, BlackBase, white]);
  const place = useAnimatedStyle(() => {
    const follow = (from: number, to: number) =>
      interpolate(translationY.get(), points.slice(1), [from, to], Extrapolation.CLAMP);
    const nameWidth = nameCurrentPosition.get();
    // A name of two lines stands in the middle of the header like one of a single line.
    const lower = (nameHeight.get() - NAME_LINE) / 2;
    const middle = screenWidth / 2 - widthForReAnimated(32) - nameWidth / 2;
    const room = screenWidth - 2 * BESIDE;
    return {
      transform: [
        { translateY: follow(distance, widthForReAnimated(1) - lower) },
        { translateX: side * follow(widthForReAnimated(16), -middle) },
        { scale: follow(1, Math.min(1, room / Math.max(1, nameWidth))) },
      ],
    };
  }, [distance, screenWidth, side]);
  return { bar, shade, circle, place, text, onNameLayout };
}

const CIRCLE = width(40);
/** What the header's buttons take at each end. */
const BESIDE = width(16) + CIRCLE + width(8);

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -1,
    height: 1,
    backgroundColor: 'rgba(10,19,38,0.12)',
  },
  row: { height: BAR, paddingVertical: 0, pointerEvents: 'box-none' },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  turned: { transform: [{ rotate: '180deg' }] },
  name: { position: 'absolute', pointerEvents: 'none' },
  fromLeft: { left: width(32) },
  fromRight: { right: width(32) },
});
