import { Touchable } from '@/ui-kit/view/Touchable';
import { HOLD, type HoldableProps, HoldContext } from './holding';

/** A message that can be held, and pressed when it leads somewhere. */
export function Holdable({ onHold, onPress, label, isBusy, style, children }: HoldableProps) {
  return (
    <Touchable
      // Texts are heard by themselves, with their links.
      accessible={Boolean(onPress)}
      // Android would call them buttons all the same.
      accessibilityRole={onPress && 'button'}
      aria-label={label}
      aria-busy={isBusy}
      activeOpacity={onPress ? 0.7 : 1}
      onPress={onPress}
      onLongPress={onHold}
      delayLongPress={HOLD}
      style={style}
    >
      <HoldContext value={onHold}>{children}</HoldContext>
    </Touchable>
  );
}
