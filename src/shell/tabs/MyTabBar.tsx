import { type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { down, lift } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AudioComponentContainer } from '@/programs/audio/AudioComponentContainer';
import { BottomTabV2 } from './BottomTabV2';

export function MyTabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { bottom } = useCustomInsets();
  const colors = useColors();
  const rtl = useRtl();
  return (
    <View style={styles.place}>
      <AudioComponentContainer />
      <View
        accessibilityRole="tablist"
        style={[
          styles.bar,
          {
            flexDirection: rtl ? 'row-reverse' : 'row',
            backgroundColor: colors.WhiteBase,
            borderTopColor: colors.Gray01,
            paddingBottom: Math.max(bottom, down.edge),
          },
        ]}
      >
        {state.routes.map((route, index) => {
          const { tabBarAccessibilityLabel, tabBarButtonTestID } = descriptors[route.key]?.options ?? {};
          return (
            <BottomTabV2
              key={route.key}
              route={route}
              navigation={navigation}
              isFocused={state.index === index}
              accessibilityLabel={tabBarAccessibilityLabel}
              testID={tabBarButtonTestID}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Below the screens, wherever it stands in the code. Phones don't know this and need no telling.
  place: { order: 1 } as object,
  bar: {
    borderTopWidth: StyleSheet.hairlineWidth,
    ...lift.bar,
  },
});
