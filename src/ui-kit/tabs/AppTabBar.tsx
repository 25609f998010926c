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
  /** Points by which the bar is moved down, for screens that slide it away while they scroll. */
  animatedValue?: Animated.Value | Animated.AnimatedInterpolation<number>;
  /** By route name. */
  unreadMessagesCount?: Record<string, number | undefined>;
  /** For long titles. */
  isWide?: boolean;
}

/** The bar of a swipeable view of two pages: a pill that floats over the pages, its light half under the page shown. */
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
