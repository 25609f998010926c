import { type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { type TabLabel } from '@/foundation/navigation/tabs';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { CommunityNotifications } from './badges/CommunityNotifications';
import { EmailRedIndicator } from './badges/EmailRedIndicator';
import { UnSeenMessages } from './badges/UnSeenMessages';
import { tabsIcons } from './tabs-icons';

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

/** Makes its functions itself, so that a tap draws no more than the tab that is left and the one that comes. */
export const BottomTabV2 = memo(function BottomTabV2(props: BottomTabProps) {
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
      // Phones say of a button that it is selected. Browsers say it of tabs only.
      accessibilityRole={isPhoneApp ? 'button' : 'tab'}
      aria-selected={isFocused}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      activeOpacity={0.7}
      onPress={onPress}
      onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
      style={styles.button}
    >
      {/* The name comes first, then what its badge counts: together they are what a screen reader calls the tab. */}
      <AppText look="tiny" textAlign="center" style={{ color }}>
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
  button: {
    flex: 1,
    flexDirection: 'column-reverse',
    alignItems: 'center',
    gap: height(6),
    paddingTop: down.edge,
    outlineOffset: -2,
  },
});
