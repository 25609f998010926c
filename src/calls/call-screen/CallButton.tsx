import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { corner } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Touchable } from '@/ui-kit/view/Touchable';

/** Backgrounds of the round buttons. */
export const callButtonColors = { usual: '#A6A6A6', off: '#FFFFFF', hangUp: '#DB1818' };

interface CallButtonProps {
  icon: string;
  label: string;
  color?: string;
  /** Of a button that switches something. */
  isOn?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

export function CallButton({
  icon,
  label,
  color = callButtonColors.usual,
  isOn,
  onPress,
  children,
}: CallButtonProps) {
  return (
    <Animated.View layout={LinearTransition}>
      <Touchable
        accessibilityRole={isOn === undefined ? 'button' : 'switch'}
        accessibilityLabel={label}
        aria-checked={isOn}
        activeOpacity={0.75}
        onPress={onPress}
        style={[styles.button, { backgroundColor: color }]}
      >
        <AppIcon icon={icon} size={24} />
        {children}
      </Touchable>
    </Animated.View>
  );
}

const side = width(53);

const styles = StyleSheet.create({
  button: {
    width: side,
    height: side,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 6px rgba(10, 19, 38, 0.16)',
  },
});
