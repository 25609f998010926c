import { type Ref } from 'react';
import { type TouchableOpacityProps, type View } from 'react-native';
import { PressTarget } from './PressTarget';

export interface TouchableProps extends TouchableOpacityProps {
  /** Lets the gesture system decide between this tap and the drags around it, as inside sheets. */
  gestureHandler?: boolean;
  ref?: Ref<View>;
}

/**
 * The touch target under the kit's controls: a button to screen readers, reachable by keyboard, with the same hit
 * slop everywhere. Give it an `activeOpacity` of 1 for no feedback.
 */
export function Touchable({ accessibilityState: state, ...rest }: TouchableProps) {
  // Browsers hear only these names, phones hear them too.
  const heard = {
    'aria-busy': rest['aria-busy'] ?? state?.busy,
    'aria-checked': rest['aria-checked'] ?? state?.checked,
    'aria-disabled': rest['aria-disabled'] ?? state?.disabled,
    'aria-expanded': rest['aria-expanded'] ?? state?.expanded,
    'aria-selected': rest['aria-selected'] ?? state?.selected,
  };
  return <PressTarget accessibilityRole="button" {...rest} {...heard} />;
}
