import { type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { LinearGradient } from 'expo-linear-gradient';
import { Animated, StyleSheet, View } from 'react-native';
import { height, isIpad, width } from '@/foundation/sizing';
import { PillTab } from '@/ui-kit/tabs/PillTab';
import { VariantView } from '@/ui-kit/view/VariantView';

interface TabBarProps extends Pick<
  MaterialTopTabBarProps,
  'state' | 'descriptors' | 'navigation' | 'position'
> {
  /** The lists have become one: there is nothing to change to. */
  disabledTabBar: boolean;
  hasGradient?: boolean;
  /** Distance from the lower edge of the screen. */
  bottom: number;
}

/** The switch between the lists: a pill whose light part follows the finger from page to page. */
export function TabBar(props: TabBarProps) {
  const { state, descriptors, navigation, position, disabledTabBar, hasGradient, bottom } = props;
  const { routes } = state;
  if (routes.length < 2) return null;
  const pages = routes.map((_, at) => at);
  const shift = position.interpolate({ inputRange: pages, outputRange: pages.map((at) => at * segment) });

  return (
    <View pointerEvents="box-none" style={styles.layer}>
      {hasGradient ? (
        <LinearGradient
          pointerEvents="none"
          colors={['rgba(255,255,255,0)', '#FFFFFF']}
          style={styles.gradient}
        />
      ) : null}
      {disabledTabBar ? null : (
        <View pointerEvents="box-none" style={[styles.place, { bottom }]}>
          <VariantView
            accessibilityRole="tablist"
            variant="BlueBase"
            style={[styles.pill, { width: segment * routes.length + width(8) }]}
          >
            <Animated.View style={[styles.marker, { transform: [{ translateX: shift }] }]} />
            {routes.map(({ key, name }, index) => {
              const label = descriptors[key]?.options.title ?? name;
              return <PillTab key={key} {...{ state, navigation, position, index, label }} />;
            })}
          </VariantView>
        </View>
      )}
    </View>
  );
}

const segment = width(115) * (isIpad ? 1.3 : 1);

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1 },
  gradient: { height: height(140) },
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  pill: { flexDirection: 'row', height: height(56), borderRadius: height(28), padding: width(4) },
  marker: {
    position: 'absolute',
    top: height(4),
    left: width(4),
    width: segment,
    height: height(48),
    borderRadius: height(24),
    backgroundColor: 'white',
  },
});
