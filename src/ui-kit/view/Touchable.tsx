import { type Ref } from 'react';
import { type TouchableOpacityProps, type View } from 'react-native';
import { PressTarget } from './PressTarget';

export interface TouchableProps extends TouchableOpacityProps {
  /** Lets the gesture system distinguish this tap from drags around it, for instance in sheets. */
  gestureHandler?: boolean;
  ref?: Ref<View>;
}

/**
 * The touch target under the kit's controls. It is a button for screen readers, works by keyboard, and has
 * the same hit slop everywhere. With an `activeOpacity` of 1 it shows no reaction.
 */
export function Touchable({ accessibilityState: state, ...rest }: TouchableProps) {
  // Browsers only know these names. Phones know them too.
  const heard = {
    'aria-busy': rest['aria-busy'] ?? state?.busy,
    'aria-checked': rest['aria-checked'] ?? state?.checked,
    'aria-disabled': rest['aria-disabled'] ?? state?.disabled,
    'aria-expanded': rest['aria-expanded'] ?? state?.expanded,
    'aria-selected': rest['aria-selected'] ?? state?.selected,
  };
  return <PressTarget accessibilityRole="button" {...rest} {...heard} />;
}
