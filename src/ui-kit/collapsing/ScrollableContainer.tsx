import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { height, useCustomInsets, width, fontSize } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { RefreshControl } from '@/ui-kit/lists/RefreshControl';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { PageScroller } from './PageScroller';

interface RefreshProps {
  /** Sets a flag that the content watches. When it is set, the content loads again. */
  setRefetch?: (isAsked: boolean) => void;
  onRefetch?: () => void;
}

interface ScrollableContainerProps extends RefreshProps {
  title: string;
  /** Shown at the other end of the title's line. */
  anotherTitle?: ReactNode;
  children?: ReactNode;
  /** The content is being loaded again. */
  loading?: boolean;
}

const BAR_HEIGHT = height(56);
/** The distance between the large title and the compact one. The backdrop slides away by as much. */
const HEADER_HEIGHT = height(88);
const TRAVEL = HEADER_HEIGHT;
/** The backdrop's style places it too low by this much. */
const BACKDROP_LIFT = height(50);

const far = height(150) * 2;
const aside = height(40);
const largeTitle = fontSize(25);
const smallTitle = fontSize(17);
/** The page begins a little under the bar. If their edges met between two pixels, white would show. */
const OVERLAP = 2;

/** A page under a tall header whose large title shrinks into a bar while the content scrolls over it. */
export function ScrollableContainer(props: ScrollableContainerProps) {
  const { title, anotherTitle, children, loading = false } = props;
  const { top } = useCustomInsets();
  const rtl = useRtl();
  const style = useStyle();
  const motion = useCollapsingHeader();
  const refresh = useRefreshRequest(props);
  usePageTitle(title);

  return (
    <View style={style.container}>
      <AppStatusBar barStyle="light-content" />
      <View style={[style.page, { marginTop: top + BAR_HEIGHT - OVERLAP }]}>
        <Animated.View style={[style.scrollableArea, motion.backdrop]} />
        <PageScroller
          style={StyleSheet.absoluteFill}
          contentContainerStyle={style.content}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="handled"
          onScroll={motion.onScroll}
          refreshControl={
            refresh && (
              <RefreshControl
                refreshing={loading}
                onRefresh={refresh}
                tintColor="#fff"
                progressViewOffset={HEADER_HEIGHT}
              />
            )
          }
        >
          <View style={style.sheet}>{children}</View>
        </PageScroller>
      </View>
      <View style={[style.header, { height: top + BAR_HEIGHT, paddingTop: top }]}>
        <Animated.View style={[style.shade, motion.shade]} />
        <Row style={style.bar}>
          <BackComponent colorFont="#fff" />
        </Row>
        <Animated.View
          style={[style.headerTitle, { top }, rtl ? style.titleFromRight : style.titleFromLeft, motion.title]}
        >
          <AppText
            animated
            accessibilityRole="header"
            aria-level={1}
            weight="500"
            variant="white"
            numberOfLines={1}
            style={motion.titleText as TextStyle}
          >
            {title}
          </AppText>
        </Animated.View>
        {anotherTitle ? (
          <Animated.View
            style={[style.headerTitle, { top }, rtl ? style.endLeft : style.endRight, motion.companion]}
          >
            {anotherTitle}
          </Animated.View>
        ) : null}
      </View>
    </View>
  );
}

/** Each pull loads once. The flag is cleared afterwards, or the next pull would change nothing. */
export function useRefreshRequest({ setRefetch, onRefetch }: RefreshProps) {
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => {
    if (!isAsked) return;
    const timer = setTimeout(() => {
      setRefetch?.(false);
      setIsAsked(false);
    }, 300);
    return () => clearTimeout(timer);
  }, [isAsked, setRefetch]);

  if (!setRefetch && !onRefetch) return undefined;
  return () => {
    if (setRefetch) {
      setRefetch(true);
      setIsAsked(true);
    }
    onRefetch?.();
  };
}

/** Scrolling moves and shrinks the title into the bar, and moves everything else with it. */
function useCollapsingHeader() {
  const offset = useSharedValue(0);
  const side = useRtl() ? aside : -aside;
  const onScroll = useAnimatedScrollHandler((event) => {
    offset.set(event.contentOffset.y);
  });

  // Above the top the value isn't limited, so that the backdrop follows when the page is pulled down.
  const backdrop = useAnimatedStyle(() => {
    const shift = interpolate(
      offset.get(),
      [0, TRAVEL, far],
      [-BACKDROP_LIFT, -TRAVEL - BACKDROP_LIFT, -TRAVEL - BACKDROP_LIFT],
    );
    return { transform: [{ translateY: shift }] };
  });
  const shade = useAnimatedStyle(() => ({ opacity: interpolate(offset.get(), [0, TRAVEL, far], [0, 1, 1]) }));

  const titleDown = () => {
    'worklet';
    const points = [0, HEADER_HEIGHT * 0.9, HEADER_HEIGHT];
    return interpolate(offset.get(), points, [HEADER_HEIGHT * 0.9, 0, 0], Extrapolation.CLAMP);
  };
  const title = useAnimatedStyle(() => {
    const points = [0, HEADER_HEIGHT * 0.9, HEADER_HEIGHT];
    const sideways = interpolate(offset.get(), points, [side, 0, 0], Extrapolation.CLAMP);
    return { transform: [{ translateY: titleDown() }, { translateX: sideways }] };
  }, [side]);
  const titleText = useAnimatedStyle(() => {
    const points = [0, HEADER_HEIGHT * 0.9, HEADER_HEIGHT];
    return {
      fontSize: interpolate(offset.get(), points, [largeTitle, smallTitle, smallTitle], Extrapolation.CLAMP),
    };
  });
  const companion = useAnimatedStyle(() => {
    const points = [0, HEADER_HEIGHT, HEADER_HEIGHT * 1.5];
    const opacity = interpolate(offset.get(), points, [1, 0.2, 0.2], Extrapolation.CLAMP);
    return { opacity, transform: [{ translateY: titleDown() }] };
  });

  return { onScroll, backdrop, shade, title, titleText, companion };
}

const REACH = height(160);

/** The start of the compact title, beside the back arrow. The large title starts at the margin. */
const titleStart = width(16) + height(40);

function useStyle() {
  const { BlueBase, white } = useColors();
  return StyleSheet.create({
    container: { flex: 1, backgroundColor: white },
    page: { flex: 1, overflow: 'hidden' },
    header: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      justifyContent: 'center',
      backgroundColor: BlueBase,
    },
    bar: { paddingHorizontal: across.edge },
    headerTitle: { position: 'absolute', height: BAR_HEIGHT, justifyContent: 'center' },
    titleFromRight: { right: titleStart, left: titleStart },
    titleFromLeft: { left: titleStart, right: titleStart },
    endLeft: { left: width(16) },
    endRight: { right: width(16) },
    scrollableArea: {
      position: 'absolute',
      // Extends behind the bar and the sheet, so that no gap opens when the page is pulled.
      top: BACKDROP_LIFT - REACH,
      left: 0,
      right: 0,
      height: REACH + HEADER_HEIGHT + REACH,
      backgroundColor: BlueBase,
    },
    content: { flexGrow: 1, paddingTop: OVERLAP + HEADER_HEIGHT },
    sheet: {
      flexGrow: 1,
      paddingTop: down.apart,
      backgroundColor: 'white',
      borderTopLeftRadius: width(16),
      borderTopRightRadius: width(16),
    },
    shade: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: -1,
      height: 1,
      backgroundColor: 'rgba(10,19,38,0.12)',
    },
  });
}
