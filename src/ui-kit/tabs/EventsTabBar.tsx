import { type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { Animated, StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { height, isIpad, width } from '@/foundation/sizing';
import { VariantView } from '@/ui-kit/view/VariantView';
import { EndOfList } from './EndOfList';
import { PillTab } from './PillTab';

interface EventsTabBarProps extends Pick<
  MaterialTopTabBarProps,
  'state' | 'descriptors' | 'navigation' | 'position'
> {
  /** Room below the bar, if the screen reaches the lower edge of the device: that of the home indicator. */
  bottomInset?: number;
}

/**
 * The tab bar for three pages that can be swiped. It floats over their lower end. Set `tabBarPosition="top"`
 * on the navigator, so that keyboards and screen readers reach it before the lists.
 */
export function EventsTabBar({
  state,
  descriptors,
  navigation,
  position,
  bottomInset = 0,
}: EventsTabBarProps) {
  const pages = state.routes.map((_, at) => at);
  const shift = position.interpolate({ inputRange: pages, outputRange: pages.map((at) => at * SEGMENT) });
  return (
    <View pointerEvents="box-none" style={[styles.place, { paddingBottom: down.edge + bottomInset }]}>
      <EndOfList inset={bottomInset} />
      <VariantView accessibilityRole="tablist" variant="BlueBase" style={styles.pill}>
        <Animated.View style={[styles.marker, { transform: [{ translateX: shift }] }]} />
        {state.routes.map(({ key, name }, index) => {
          const label = descriptors[key]?.options.title ?? name;
          // This is the longest title.
          const size = name === 'monitoring-events' ? 13.5 : undefined;
          return <PillTab key={key} {...{ state, navigation, position, index, label, size }} />;
        })}
      </VariantView>
    </View>
  );
}

const factor = isIpad ? 1.3 : 1;
const SEGMENT = width(120) * factor;
const RIM = width(4) * factor;

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1, alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    width: 3 * SEGMENT + 2 * RIM,
    height: height(56),
    paddingHorizontal: RIM,
    borderRadius: height(28),
  },
  marker: {
    position: 'absolute',
    top: height(4),
    left: RIM,
    width: SEGMENT,
    height: height(48),
    borderRadius: height(24),
    backgroundColor: 'white',
  },
});
