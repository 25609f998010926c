import { type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { Animated, StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { height, isIpadAir, isMiniIpad, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { EndOfList } from './EndOfList';
import { PillTab } from './PillTab';

type TabBarProps = Pick<MaterialTopTabBarProps, 'state' | 'descriptors' | 'navigation' | 'position'>;

export interface AppTabBarProps extends TabBarProps {
  /** How far down the bar is moved, in points. For screens that slide it away while they scroll. */
  animatedValue?: Animated.Value | Animated.AnimatedInterpolation<number>;
  /** By the names of the routes. */
  unreadMessagesCount?: Record<string, number | undefined>;
  /** Leaves room for long titles. */
  isWide?: boolean;
}

/** The tab bar for two pages that can be swiped: a pill with its light half under the shown page's tab. */
export function AppTabBar(props: AppTabBarProps) {
  const { state, descriptors, navigation, position, animatedValue, unreadMessagesCount = {} } = props;
  const pillWidth = props.isWide && tabletFactor === 1 ? width(308) : width(238) * tabletFactor;
  const indicatorWidth = pillWidth / 2 - RIM;
  const colors = useColors();
  const indicatorShift = position.interpolate({ inputRange: [0, 1], outputRange: [0, indicatorWidth] });

  return (
    // Takes no room under the pages; the bar floats above it.
    <View pointerEvents="box-none">
      <Animated.View
        pointerEvents="box-none"
        style={[styles.frame, animatedValue && { transform: [{ translateY: animatedValue }] }]}
      >
        <EndOfList />
        <View
          accessibilityRole="tablist"
          style={[styles.pill, { width: pillWidth, backgroundColor: colors.BlueBase }]}
        >
          <Animated.View
            style={[styles.indicator, { width: indicatorWidth, transform: [{ translateX: indicatorShift }] }]}
          />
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
const RIM = width(4) * tabletFactor;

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
    height: height(56),
    borderRadius: height(28),
    overflow: 'hidden',
  },
  indicator: {
    position: 'absolute',
    top: height(4),
    left: RIM,
    height: height(48),
    borderRadius: height(56),
    backgroundColor: 'white',
  },
});
