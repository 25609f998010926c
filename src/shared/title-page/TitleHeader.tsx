import { type ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, type TextStyle, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { type Look, looks } from '@/foundation/look';
import { fontSize, height, useIsBigScreen, width, widthForReAnimated } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { backArrow } from '@/ui-kit/header/back-arrow';
import { outline } from '@/ui-kit/icons/draw';
import { shareTray } from '@/ui-kit/icons/shapes';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { useSharing } from '@/ui-kit/rows/CopyButton';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface TitleHeaderProps extends HeaderMotion {
  title: string;
  /** The room to leave above, in which the status bar or the bar of a call lies over the page. */
  top: number;
  share?: Sharing;
  /** Stands beside the share button. It has to be visible on the picture and on white. */
  beside?: ReactNode;
  /** Called instead of going back. */
  onBack?: () => void;
}

export type Sharing = {
  link: string;
  /** What is shared, for screen readers. */
  label: string;
  onPress?: () => void;
};

/** Lies over a page. While the page scrolls, its title moves into the header, which takes on its colour. */
export function TitleHeader({ title, top, share, beside, onBack, ...motion }: TitleHeaderProps) {
  const rtl = useRtl();
  const { BlackBase, white } = useColors();
  const { bar, shade, circle, ink, place, text, onTitleLayout } = useHeaderMotion({
    ...motion,
    buttonsRoom: beside ? BESIDE + CIRCLE + GAP : BESIDE,
  });
  const { look = 'body', titleLines = 2, titleWidth } = motion;
  usePageTitle(title);

  /** White over the picture, and black once the header is white. */
  const icon = (draw: (color: string) => string, side: number) => (
    <Animated.View style={[styles.circle, circle]}>
      <SvgMarkup xml={draw(white)} width={side} height={side} />
      <Animated.View style={[styles.circle, styles.above, ink]}>
        <SvgMarkup xml={draw(BlackBase)} width={side} height={side} />
      </Animated.View>
    </Animated.View>
  );
  return (
    <Animated.View style={[styles.header, { paddingTop: top }, bar]}>
      <Animated.View style={[styles.shade, shade]} />
      <AppHeader
        hideBorder
        action={onBack}
        titleComponent={<View />}
        customBackIcon={<View style={rtl ? undefined : styles.turned}>{icon(backArrow, width(24))}</View>}
        secondIconComponent={
          share ? (
            <Row alignItems="center" style={styles.controls}>
              {beside}
              <ShareButton {...share}>{icon(shareIcon, height(20))}</ShareButton>
            </Row>
          ) : undefined
        }
        style={styles.row}
      />
      <Animated.View
        onLayout={onTitleLayout}
        style={[styles.title, { top: top + TITLE_TOP }, rtl ? styles.fromRight : styles.fromLeft, place]}
      >
        <AppText
          accessibilityRole="header"
          aria-level={1}
          animated
          look={look}
          strong
          numberOfLines={titleLines}
          style={[text as TextStyle, { maxWidth: titleWidth }]}
        >
          {title}
        </AppText>
      </Animated.View>
    </Animated.View>
  );
}

const shareIcon = (color: string) => outline(shareTray, { color });

interface HeaderMotion {
  /** How far the page has been scrolled. */
  translationY: SharedValue<number>;
  /** How far the page scrolls until the title is in the header. Undefined until it is known. */
  distance: number | undefined;
  /** The colour of the header with the title in it. */
  ground: 'BlueBase' | 'WhiteBase';
  /** The title's text look in the page, and its distance from the edge there. */
  look?: Look;
  titleStart: number;
  titleWidth?: number;
  /** The number of lines that the page keeps room for. */
  titleLines?: number;
}

/** All of this runs on the animation thread, so that scrolling draws nothing again. */
function useHeaderMotion(motion: HeaderMotion & { buttonsRoom: number }) {
  const { translationY, ground, look = 'body', titleStart, buttonsRoom, ...rest } = motion;
  const { distance = 1000 } = rest;
  const isKnown = rest.distance !== undefined;
  const { screenWidth } = useIsBigScreen();
  const colors = useColors();
  const { BlackBase, white } = colors;
  const color = colors[ground];
  const titleColor = ground === 'BlueBase' ? white : BlackBase;
  const side = useRtl() ? 1 : -1;
  const size = looks.body.size / looks[look].size;
  const currentWidth = useSharedValue(0);
  const currentHeight = useSharedValue(TITLE_LINE);
  const onTitleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    currentWidth.set(nativeEvent.layout.width);
    currentHeight.set(nativeEvent.layout.height);
  };
  const points = [widthForReAnimated(-300), widthForReAnimated(1), distance];
  const blend = (offset: number, from: string, to: string) => {
    'worklet';
    return interpolateColor(offset, points, [from, from, to]);
  };

  const bar = useAnimatedStyle(
    () => ({ backgroundColor: blend(translationY.get(), `${color}00`, color) }),
    [distance, color],
  );
  const shade = useAnimatedStyle(
    () => ({ opacity: interpolate(translationY.get(), [0, distance], [0, 1], Extrapolation.CLAMP) }),
    [distance],
  );
  const circle = useAnimatedStyle(
    () => ({ backgroundColor: blend(translationY.get(), 'rgba(0,0,0,0.4)', 'rgba(0,0,0,0)') }),
    [distance],
  );
  const isWhite = ground === 'WhiteBase';
  const ink = useAnimatedStyle(() => {
    const late = [distance / 2, distance];
    return { opacity: isWhite ? interpolate(translationY.get(), late, [0, 1], Extrapolation.CLAMP) : 0 };
  }, [distance, isWhite]);
  // Dark over the white page, and readable when the header is behind it.
  const text = useAnimatedStyle(() => {
    const entering = [distance - BAR + TITLE_TOP, distance];
    return { color: interpolateColor(translationY.get(), entering, [BlackBase, titleColor]) };
  }, [distance, BlackBase, titleColor]);
  const place = useAnimatedStyle(() => {
    const follow = (from: number, to: number) =>
      interpolate(translationY.get(), points.slice(1), [from, to], Extrapolation.CLAMP);
    const titleWidth = currentWidth.get();
    // A title of two lines is centred in the header like one of a single line.
    const lower = (currentHeight.get() - TITLE_LINE) / 2;
    const middle = screenWidth / 2 - widthForReAnimated(32) - titleWidth / 2;
    const room = screenWidth - 2 * buttonsRoom;
    return {
      opacity: isKnown ? 1 : 0,
      transform: [
        { translateY: follow(distance, widthForReAnimated(1) - lower) },
        { translateX: side * follow(widthForReAnimated(32) - titleStart, -middle) },
        { scale: follow(1, Math.min(size, room / Math.max(1, titleWidth))) },
      ],
    };
  }, [distance, isKnown, screenWidth, side, size, titleStart, buttonsRoom]);
  return { bar, shade, circle, ink, place, text, onTitleLayout };
}

/** Shares the link to what the page shows. A browser that can't share copies it, and the button says so. */
function ShareButton({ link, label, onPress, children }: Sharing & { children: ReactNode }) {
  const rtl = useRtl();
  const [isCopied, share] = useSharing();
  return (
    <Touchable
      activeOpacity={0.7}
      aria-label={label}
      onPress={() => {
        onPress?.();
        void share({ link });
      }}
    >
      {children}
      <AppToolTip show={isCopied} style={[styles.tip, rtl && styles.tipFromLeft]} />
    </Touchable>
  );
}

const CIRCLE = width(40);
const GAP = width(8);
/** The room that a button at the header's end needs. */
const BESIDE = width(16) + CIRCLE + GAP;
/** The height of one line of the title in the header. */
const TITLE_LINE = Math.round(1.5 * fontSize(looks.body.size));
/** The distance from the title to the top of the header's row, and to its bottom. */
export const TITLE_TOP = width(19);
/** The height of that row. */
export const BAR = 2 * TITLE_TOP + TITLE_LINE;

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
  controls: { gap: GAP },
  above: { position: 'absolute' },
  turned: { transform: [{ rotate: '180deg' }] },
  title: { position: 'absolute', pointerEvents: 'none' },
  fromLeft: { left: width(32) },
  fromRight: { right: width(32) },
  tip: { top: width(44) },
  // The button stands at the edge of the window.
  tipFromLeft: { left: 0, right: undefined },
});
