/*
 * Draws the back button of a header, with its touch area and its label for screen readers. A press
 * runs the caller's `onPress`, or else goes back in the navigation.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { TOUCH } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { Touchable } from '@/ui-kit/view/Touchable';
import { backArrow } from './back-arrow';

interface BackComponentProps {
  /** Called instead of going back. */
  onPress?: () => void;
  colorFont?: string;
  /** Replaces the arrow. */
  customBackIcon?: ReactNode;
}

/**
 * Also enters the touch area: `hitSlop` adds what the icon lacks to reach TOUCH, half on each
 * side, but at least height(16).
 */
const side = height(24);

export function BackComponent({ onPress, colorFont, customBackIcon }: BackComponentProps) {
  const navigation = useNavigation();
  // The arrow's markup points right, so it is turned by 180 degrees unless the language runs from
  // right to left. A custom icon isn't turned.
  const rtl = useRtl();
  return (
    <Touchable
      activeOpacity={1}
      aria-label={strings.back}
      hitSlop={Math.max(height(16), (TOUCH - side) / 2)}
      onPress={() => (onPress ? onPress() : navigation.goBack())}
    >
      {customBackIcon ?? (
        <View style={rtl ? undefined : { transform: [{ rotate: '180deg' }] }}>
          <SvgMarkup xml={backArrow(colorFont)} width={side} height={side} />
        </View>
      )}
    </Touchable>
  );
}
