import { View, type GestureResponderEvent, type ViewProps } from 'react-native';
import { type SvgProps } from './svg-props';
import { strings } from '@/foundation/strings';
import { TOUCH } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { Touchable, type TouchableProps } from '@/ui-kit/view/Touchable';
import { closeIcon } from './marks';
import { SvgMarkup } from './SvgMarkup';

interface AppPressableIconProps {
  /** Vector markup. The close type has its own. */
  icon?: string;
  /** Side of the square in design points. */
  size?: number;
  onPress?: (event: GestureResponderEvent) => void;
  /** Dims the icon while it is pressed, by the `activeOpacity` of `touchableProps`. */
  touchableOpacity?: boolean;
  /** For icons inside sheets that are dragged. */
  gestureHandler?: boolean;
  type?: 'close';
  /** For the touch target. Give an icon without a text beside it an `accessibilityLabel` here. */
  touchableProps?: TouchableProps;
  viewProps?: ViewProps;
  svgProps?: SvgProps;
}

export function AppPressableIcon({
  icon = '',
  size = 24,
  onPress,
  touchableOpacity = false,
  gestureHandler = false,
  type,
  touchableProps,
  viewProps,
  svgProps,
}: AppPressableIconProps) {
  const closes = type === 'close';
  const side = width(closes ? 16 : size);
  return (
    <Touchable
      gestureHandler={gestureHandler}
      onPress={onPress}
      hitSlop={Math.max(8, (TOUCH - side) / 2)}
      accessibilityLabel={closes ? strings.close : undefined}
      {...touchableProps}
      activeOpacity={touchableOpacity ? (touchableProps?.activeOpacity ?? 1) : 1}
    >
      <View {...viewProps} style={closes ? closeFrame : viewProps?.style}>
        <SvgMarkup xml={closes ? closeIcon : icon} width={side} height={side} {...svgProps} />
      </View>
    </Touchable>
  );
}

const closeFrame = {
  height: height(24),
  aspectRatio: 1,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

export default AppPressableIcon;
