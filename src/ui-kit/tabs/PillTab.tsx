import { type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { Animated, StyleSheet } from 'react-native';
import { height } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

type Position = MaterialTopTabBarProps['position'];

interface PillTabProps extends Pick<MaterialTopTabBarProps, 'state' | 'navigation' | 'position'> {
  index: number;
  label: string;
  /** The size of the letters, for a long label. */
  size?: number;
}

/** One tab of a pill, white on blue. On the pill's light half its label is blue. */
export function PillTab({ state, navigation, position, index, label, size }: PillTabProps) {
  const { routes, index: focused } = state;
  const route = routes[index]!;
  const open = () => {
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (index !== focused && !event.defaultPrevented) navigation.navigate(route.name, route.params);
  };
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={index === focused}
      aria-label={label}
      activeOpacity={1}
      onPress={open}
      style={styles.tab}
    >
      <AppText look="text" strong size={size} textAlign="center" variant="WhiteBase">
        {label}
      </AppText>
      <Animated.View
        aria-hidden
        style={[styles.chosen, { opacity: shownOn(position, index, routes.length) }]}
      >
        <AppText look="text" strong size={size} textAlign="center" variant="BlueBase">
          {label}
        </AppText>
      </Animated.View>
    </Touchable>
  );
}

/** 1 on the tab's own page, 0 on other pages, and in between while the pages are swiped. */
function shownOn(position: Position, index: number, count: number) {
  const pages = Array.from({ length: count }, (_, page) => page);
  if (count < 2) return 1;
  return position.interpolate({
    inputRange: pages,
    outputRange: pages.map((page) => (page === index ? 1 : 0)),
    extrapolate: 'clamp',
  });
}

const styles = StyleSheet.create({
  tab: {
    flex: 1,
    height: '100%',
    borderRadius: height(56),
    alignItems: 'center',
    justifyContent: 'center',
    // The browser's focus ring lies inside, since the pill cuts off what is outside.
    outlineColor: '#0A1326',
    outlineOffset: -7,
  },
  chosen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
