import { type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { useRtl } from '@/foundation/language';
import { down, lift } from '@/foundation/look';
import { type TabLabel } from '@/foundation/navigation/tabs';
import { height, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { AudioComponentContainer } from '@/programs/audio/AudioComponentContainer';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { CommunityNotifications, EmailRedIndicator, UnSeenMessages } from './badges';
import { tabsIcons } from './tabs-icons';

export function MyTabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { bottom } = useCustomInsets();
  const colors = useColors();
  const rtl = useRtl();
  return (
    <View role="navigation" style={styles.place}>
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

interface BottomTabProps extends Pick<BottomTabBarProps, 'navigation'> {
  route: BottomTabBarProps['state']['routes'][number];
  isFocused: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

function Badge({ label }: { label: TabLabel }) {
  if (label === 'community') return <CommunityNotifications />;
  if (label === 'appointments') return <UnSeenMessages />;
  if (label === 'menu') return <EmailRedIndicator />;
  return null;
}

/** Makes its own functions, so that a tap only draws the tab that is left and the one that opens. */
const BottomTabV2 = memo(function BottomTabV2(props: BottomTabProps) {
  const { route, navigation, isFocused, accessibilityLabel, testID } = props;
  const label = route.name as TabLabel;
  const colors = useColors();
  const color = isFocused ? colors.BlueBase : colors.GrayBase;
  const onPress = () => {
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (!isFocused && !event.defaultPrevented) navigation.navigate(route.name, route.params);
  };
  return (
    <Touchable
      // Phones announce a selected button. Browsers only announce selected tabs.
      accessibilityRole={isPhoneApp ? 'button' : 'tab'}
      aria-selected={isFocused}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      activeOpacity={0.7}
      onPress={onPress}
      onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
      style={styles.button}
    >
      {/* The name comes before the count, since a screen reader reads both as the name of the tab. */}
      <AppText look="tiny" textAlign="center" numberOfLines={1} style={{ color }}>
        {strings[label]}
      </AppText>
      <View>
        <SvgXml xml={tabsIcons[label]} width={24} height={24} color={color} />
        <Badge label={label} />
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  // Puts the bar below the screens, wherever it is in the code. Phones ignore this and don't need it.
  place: { order: 1 } as object,
  bar: {
    borderTopWidth: StyleSheet.hairlineWidth,
    ...lift.bar,
  },
  button: {
    flex: 1,
    flexDirection: 'column-reverse',
    alignItems: 'center',
    gap: height(6),
    paddingTop: down.edge,
    outlineOffset: -2,
  },
});
