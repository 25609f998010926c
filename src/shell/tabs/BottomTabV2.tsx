import { type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { Pressable, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { type TabLabel } from '@/foundation/navigation/tabs';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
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
    <Pressable
      accessibilityRole="button"
      aria-selected={isFocused}
      accessibilityLabel={options.tabBarAccessibilityLabel ?? strings[label]}
      testID={options.tabBarButtonTestID}
      onPress={onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => ({
        flex: 1,
        alignItems: 'center',
        paddingTop: height(16),
        opacity: pressed ? 0.7 : 1,
      })}
    >
      <View>
        <SvgXml xml={tabsIcons[label]} width={24} height={24} color={color} />
        <Badge label={label} />
      </View>
      <AppText size={12} style={{ color, marginTop: height(6), textAlign: 'center' }}>
        {strings[label]}
      </AppText>
    </Pressable>
  );
}
