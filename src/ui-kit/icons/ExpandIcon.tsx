/*
 * Draws a round button whose chevron turns with a spring when a card opens or closes. The open
 * state belongs to the parent: a press asks for the opposite through `setIsOpen`, and the new
 * `isOpen` then sets the colours and the angle.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Reanimated3DefaultSpringConfig,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { Touchable } from '@/ui-kit/view/Touchable';
import { chevronIcon } from './arrows';
import { SvgMarkup } from './SvgMarkup';

interface ExpandIconProps {
  /** Whether the card it belongs to is expanded. */
  isOpen: boolean;
  /**
   * Gets the wanted state. Unless the parent passes it back as `isOpen`, nothing changes here.
   */
  setIsOpen: (isOpen: boolean) => void;
}

/**
 * The damping has to follow the spread, or the preset's own value would replace it.
 */
const spring = { ...Reanimated3DefaultSpringConfig, damping: 15 };
const hitSlop = { top: height(16), bottom: height(16), left: width(16), right: width(16) };

/** The round chevron button that opens and closes an expandable card. */
export function ExpandIcon({ isOpen, setIsOpen }: ExpandIconProps) {
  const colors = useColors();
  // The chevron is drawn pointing up, so an open card needs no turn and a closed one half a turn.
  const target = isOpen ? 0 : 180;
  // Starts at the target, so the icon doesn't turn when it first appears.
  const degrees = useSharedValue(target);
  // The spring sets out from the current angle, so a press during a turn reverses it without a
  // jump.
  useEffect(() => {
    degrees.set(withSpring(target, spring));
  }, [degrees, target]);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.get()}deg` }] }));

  return (
    <Touchable
      onPress={() => setIsOpen(!isOpen)}
      activeOpacity={1}
      hitSlop={hitSlop}
      aria-expanded={isOpen}
      accessibilityLabel={strings.cardDetails}
    >
      <Animated.View
        style={[
          styles.frame,
          { borderColor: colors.Gray03, backgroundColor: isOpen ? colors.Gray03 : colors.WhiteBase },
          turn,
        ]}
      >
        <SvgMarkup xml={chevronIcon} stroke={isOpen ? colors.BlackBase : colors.GrayBase} />
      </Animated.View>
    </Touchable>
  );
}

/**
 * The radius, height(12), is more than half of height(21), which makes the frame a full circle.
 */
const styles = StyleSheet.create({
  frame: {
    height: height(21),
    aspectRatio: 1,
    borderRadius: height(12),
    borderWidth: height(1.5),
    alignItems: 'center',
    justifyContent: 'center',
  },
});

export default ExpandIcon;
