import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { interpolate, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppInput, type AppInputProps } from '@/ui-kit/inputs/AppInput';

interface IdentityFieldProps extends AppInputProps {
  icon?: string;
  /** Replaces the other placeholder while the patient writes. */
  focusedPlaceholder?: string;
}

/** A field whose contents must not be in recordings of the screen. */
export function IdentityField({ icon, focusedPlaceholder, onBlur, ...input }: IdentityFieldProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <AppInput
      autoComplete="off"
      leftItem={icon ? <AppIcon icon={icon} /> : undefined}
      leftItemSpace={icon ? width(12) : 0}
      containerStyle={styles.field}
      inputStyle={styles.input}
      {...input}
      {...hiddenFromRecordings}
      placeholder={(isFocused && focusedPlaceholder) || input.placeholder}
      onFocus={() => setIsFocused(true)}
      onBlur={(event) => {
        setIsFocused(false);
        onBlur?.(event);
      }}
    />
  );
}

/** A short tilt that draws attention to a hint. */
export function useShake() {
  const end = useSharedValue(0);
  const style = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(end.get(), [0, 0.5, 1], [0, 4, 0], 'clamp')}deg` }],
  }));
  const shake = () => end.set(withSpring(end.get() < 0.5 ? 1 : 0, { stiffness: 1000 }));
  return { shake, style };
}

const styles = StyleSheet.create({
  field: { marginBottom: 0 },
  // The box shows the focus. A browser's own outline would ignore the width of 0.
  input: { outlineStyle: 'solid', outlineWidth: 0 },
});
