import { StyleSheet, type ViewStyle } from 'react-native';
import { LIGHT_COLORS } from '@/foundation/theme';
import { PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { holdEvents } from './hold';
import { type HoldableProps } from './holding';

/** Phones would mark a word under the finger that holds a message. */
const isTouched = typeof matchMedia === 'function' && matchMedia('(pointer: coarse)').matches;

/** A message that can be held, and pressed when it leads somewhere. `walk-by-key.ts` finds it by its mark. */
export function Holdable({ onHold, onPress, label, isBusy, style, children }: HoldableProps) {
  const box = [styles.box, isTouched && styles.unmarked, style];
  const rest = { ...holdEvents(onHold), dataSet: { message: '' }, tabIndex: -1 } as object;
  if (!onPress) {
    return (
      <PlainView {...rest} style={box}>
        {children}
      </PlainView>
    );
  }
  return (
    <PlainView {...rest} style={box}>
      <Touchable
        aria-label={label}
        aria-busy={isBusy}
        activeOpacity={0.7}
        onPress={onPress}
        style={styles.target}
      >
        {children}
      </Touchable>
    </PlainView>
  );
}

const styles = StyleSheet.create({
  // Browsers draw the ring themselves, for whoever comes by keyboard.
  box: { position: 'relative', outlineColor: LIGHT_COLORS.BlueBase, outlineWidth: 2, outlineOffset: 2 },
  unmarked: { userSelect: 'none', WebkitTouchCallout: 'none' } as ViewStyle,
  target: { alignItems: 'inherit' as 'center' },
});
