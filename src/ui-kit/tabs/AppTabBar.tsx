import { type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { Animated, StyleSheet, View } from 'react-native';
import { height, isIpadAir, isMiniIpad, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

type TabBarProps = Pick<MaterialTopTabBarProps, 'state' | 'descriptors' | 'navigation' | 'position'>;

export interface AppTabBarProps extends TabBarProps {
  /** Points by which the bar is moved down, for screens that slide it away while they scroll. */
  animatedValue?: Animated.Value | Animated.AnimatedInterpolation<number>;
  /** By route name. */
  unreadMessagesCount?: Record<string, number | undefined>;
}

/** The bar of a swipeable view of two pages: a pill that floats over the pages, its light half under the page shown. */
export function AppTabBar(props: AppTabBarProps) {
  const { state, descriptors, navigation, position, animatedValue, unreadMessagesCount = {} } = props;
  const colors = useColors();
  const indicatorShift = position.interpolate({ inputRange: [0, 1], outputRange: [0, indicatorWidth] });

  return (
    // Takes no room under the pages; the bar floats above it.
    <View pointerEvents="box-none">
      <Animated.View
        pointerEvents="box-none"
        style={[styles.frame, animatedValue && { transform: [{ translateY: animatedValue }] }]}
      >
        <View accessibilityRole="tablist" style={[styles.pill, { backgroundColor: colors.BlueBase }]}>
          <Animated.View style={[styles.indicator, { transform: [{ translateX: indicatorShift }] }]} />
          {state.routes.map((route, index) => {
            const focused = state.index === index;
            const count = unreadMessagesCount[route.name];
            const title = descriptors[route.key]?.options.title ?? route.name;
            const label = count ? `${title} (${count > 9 ? strings.plus9 : count})` : title;
            const open = () => {
              const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
              if (!focused && !event.defaultPrevented) navigation.navigate(route.name, route.params);
            };
            return (
              <Touchable
                key={route.key}
                accessibilityRole="tab"
                aria-selected={focused}
                aria-label={label}
                activeOpacity={1}
                onPress={open}
                style={styles.tab}
              >
                <AppText size={15} weight="500" textAlign="center" variant="WhiteBase">
                  {label}
                </AppText>
                <Animated.View
                  aria-hidden
                  style={[styles.chosen, { opacity: shownOn(position, index, state.routes.length) }]}
                >
                  <AppText size={15} weight="500" textAlign="center" variant="BlueBase">
                    {label}
                  </AppText>
                </Animated.View>
              </Touchable>
            );
          })}
        </View>
      </Animated.View>
    </View>
  );
}

/** 1 on the tab's own page, 0 on its neighbours, in between while the pages are swiped. */
function shownOn(position: TabBarProps['position'], index: number, count: number) {
  const pages = Array.from({ length: count }, (_, page) => page);
  if (count < 2) return 1;
  return position.interpolate({
    inputRange: pages,
    outputRange: pages.map((page) => (page === index ? 1 : 0)),
    extrapolate: 'clamp',
  });
}

const tabletFactor = isMiniIpad || isIpadAir ? 1.3 : 1;
const indicatorWidth = width(115) * tabletFactor;

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: -(24 + height(72)),
    width: '100%',
    alignItems: 'center',
    paddingBottom: height(16),
  },
  pill: {
    flexDirection: 'row',
    width: width(238) * tabletFactor,
    height: height(56),
    borderRadius: height(28),
    overflow: 'hidden',
  },
  indicator: {
    position: 'absolute',
    top: height(4),
    left: width(4) * tabletFactor,
    width: indicatorWidth,
    height: height(48),
    borderRadius: height(56),
    backgroundColor: 'white',
  },
  tab: {
    flex: 1,
    height: '100%',
    borderRadius: height(56),
    alignItems: 'center',
    justifyContent: 'center',
    // The ring of a browser's focus lies inside: the pill cuts off what stands out.
    outlineColor: '#0A1326',
    outlineOffset: -7,
  },
  chosen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
