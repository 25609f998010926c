import { type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { Animated, StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { height, isIpadAir, isMiniIpad, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { PillTab } from './PillTab';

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
            const count = unreadMessagesCount[route.name];
            const title = descriptors[route.key]?.options.title ?? route.name;
            const label = count ? `${title} (${count > 9 ? strings.plus9 : count})` : title;
            return <PillTab key={route.key} {...{ state, navigation, position, index, label }} />;
          })}
        </View>
      </Animated.View>
    </View>
  );
}

const tabletFactor = isMiniIpad || isIpadAir ? 1.3 : 1;
const indicatorWidth = width(115) * tabletFactor;

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    alignItems: 'center',
    paddingBottom: down.edge,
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
});
