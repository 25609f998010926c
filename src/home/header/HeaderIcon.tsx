import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOUCH } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Touchable } from '@/ui-kit/view/Touchable';

interface HeaderIconProps {
  icon: string;
  name: string;
  onPress: () => void;
  /** Of `recordedAs`. */
  recorded: object;
  /** Lies on the icon. */
  children?: ReactNode;
}

/** What can be opened from the home's header. */
export function HeaderIcon({ icon, name, onPress, recorded, children }: HeaderIconProps) {
  return (
    <Touchable activeOpacity={0.7} aria-label={name} onPress={onPress} style={styles.target} {...recorded}>
      <View>
        <AppIcon icon={icon} />
        {children}
      </View>
    </Touchable>
  );
}

/** Icons grow with the window. */
const SIDE = Math.max(TOUCH, height(TOUCH));

const styles = StyleSheet.create({
  target: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center' },
});
