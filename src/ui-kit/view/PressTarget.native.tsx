import { type ComponentProps } from 'react';
import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import { TouchableOpacity as GestureTouchableOpacity } from 'react-native-gesture-handler';
import { wasSecondTap } from '@/foundation/navigation/second-tap';
import { missingHeight } from './missing-height';
import { type TouchableProps } from './Touchable';

/** The styles that place a target among its neighbours. */
const placing =
  /^(margin.*|(min|max)?(width|height)|aspectRatio|alignSelf|flex(Grow|Shrink|Basis)?|position|top|right|bottom|left|start|end|inset.*|zIndex)$/i;

/** Those of them that can make a frame higher than its contents. */
const heightening = /^((min)?height|aspectRatio|flex.*|inset.*|bottom)$/i;

/** The gesture system adds a frame around its target, and only the frame has neighbours. */
export function splitStyle(style: StyleProp<ViewStyle>) {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const place = entries.filter(([name]) => placing.test(name));
  return {
    containerStyle: Object.fromEntries(place) as ViewStyle,
    style: {
      // Fills a frame that was given a height. In any other it would take all the height on offer.
      flexGrow: place.some(([name]) => heightening.test(name)) ? 1 : 0,
      ...Object.fromEntries(entries.filter(([name]) => !placing.test(name))),
    } as ViewStyle,
  };
}

export function PressTarget({ gestureHandler = false, ref, ...given }: TouchableProps) {
  const { height, minHeight } = StyleSheet.flatten(given.style) ?? {};
  const rest = { ...given, hitSlop: given.hitSlop ?? missingHeight(height ?? minHeight) };
  if (!gestureHandler) return <TouchableOpacity {...rest} ref={ref} />;
  return (
    <GestureTouchableOpacity
      {...(rest as ComponentProps<typeof GestureTouchableOpacity>)}
      {...splitStyle(rest.style)}
      onPress={() => wasSecondTap() || rest.onPress?.(undefined as never)}
      accessibilityLabel={rest['aria-label'] ?? rest.accessibilityLabel}
      // This target only knows the long names.
      accessibilityState={{
        busy: rest['aria-busy'],
        checked: rest['aria-checked'],
        disabled: rest['aria-disabled'] ?? rest.disabled ?? undefined,
        expanded: rest['aria-expanded'],
        selected: rest['aria-selected'],
      }}
    />
  );
}
