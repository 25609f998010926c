import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useColors } from '@/foundation/theme';
import { width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline, toRight } from '@/ui-kit/icons/draw';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type Drag } from './use-drag';

const onward = outline(toRight, { color: 'white' });

interface DragHandleProps {
  drag: Drag;
  /** What the card says, for those who only hear the handle. */
  label: string;
  iconSize: number;
  /** The radius of the card's corners. */
  corner: number;
}

/** What stays in sight of a card that is pushed aside, and brings it back. Until then the card below takes the taps. */
export function DragHandle({ drag, label, iconSize, corner }: DragHandleProps) {
  const { GreenBase } = useColors();
  const look = {
    backgroundColor: GreenBase,
    borderTopRightRadius: corner,
    borderBottomRightRadius: corner,
  };
  return (
    <Animated.View style={[styles.handle, look, drag.handle, !drag.isAside && styles.untouchable]}>
      <Touchable
        accessibilityLabel={label}
        aria-hidden={!drag.isAside}
        focusable={drag.isAside}
        onPress={drag.unlessDragged(drag.comeBack)}
        style={styles.press}
      >
        <AppIcon icon={onward} size={iconSize} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  handle: { position: 'absolute', top: 0, bottom: 0, right: 0, width: width(50) },
  untouchable: { pointerEvents: 'none' },
  press: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
