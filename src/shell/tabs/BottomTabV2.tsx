import { type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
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

type Props = {
  isFocused: boolean;
  options: BottomTabNavigationOptions;
  onPress: () => void;
  onLongPress: () => void;
  label: TabLabel;
};

function Badge({ label }: { label: TabLabel }) {
  if (label === 'community') return <CommunityNotifications />;
  if (label === 'appointments') return <UnSeenMessages />;
  if (label === 'menu') return <EmailRedIndicator />;
  return null;
}

export function BottomTabV2({ isFocused, options, onPress, onLongPress, label }: Props) {
  const colors = useColors();
  const color = isFocused ? colors.BlueBase : colors.GrayBase;
  return (
    <Touchable
      // Phones say of a button that it is selected. Browsers say it of tabs only.
      accessibilityRole={isPhoneApp ? 'button' : 'tab'}
      aria-selected={isFocused}
      accessibilityLabel={options.tabBarAccessibilityLabel}
      testID={options.tabBarButtonTestID}
      activeOpacity={0.7}
      onPress={onPress}
      onLongPress={onLongPress}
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
}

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
