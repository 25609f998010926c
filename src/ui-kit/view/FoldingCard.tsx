import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeInUp,
  FadeOutUp,
  interpolateColor,
  LinearTransition,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { across, corner, down, tall } from '@/foundation/look';
import { type ColorName, useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg } from '@/ui-kit/icons/arrows';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from './Row';
import { Touchable } from './Touchable';
import { VariantView } from './VariantView';

/** The colours of the closed card and of the open one. */
type Pair = readonly [ColorName, ColorName];

interface FoldingCardProps {
  title: string;
  /** The header's text for screen readers, if it has more than the title. */
  label?: string;
  /** Stands before the arrow. */
  badge?: ReactNode;
  grounds: Pair;
  lines: Pair;
  /** Shown below the title while the card is closed. Pressing a button there doesn't open the card. */
  closedNote?: ReactNode;
  /** For lists in which only one card is open. If missing, the card itself holds its state. */
  folding?: { isOpen: boolean; onToggle: () => void };
  /** A text, or parts with their own distances. */
  children: ReactNode;
}

/** A card with a title. A tap shows its contents. */
export function FoldingCard(props: FoldingCardProps) {
  const { title, label, badge, grounds, lines, closedNote, children } = props;
  const colors = useColors();
  const [ground, openGround] = grounds.map((name) => colors[name]);
  const [line, openLine] = lines.map((name) => colors[name]);
  const [isUnfolded, setIsUnfolded] = useState(false);
  const { isOpen, onToggle } = props.folding ?? {
    isOpen: isUnfolded,
    onToggle: () => setIsUnfolded(!isUnfolded),
  };
  const opened = useDerivedValue(() => withTiming(isOpen ? 1 : 0), [isOpen]);
  const card = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(opened.get(), [0, 1], [ground!, openGround!]),
    borderColor: interpolateColor(opened.get(), [0, 1], [line!, openLine!]),
  }));
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${opened.get() * 180}deg` }] }));
  return (
    // Browsers would stretch the letters during the movement.
    <Animated.View layout={isPhoneApp ? LinearTransition : undefined} style={[styles.card, card]}>
      <Touchable activeOpacity={0.7} aria-expanded={isOpen} aria-label={label ?? title} onPress={onToggle}>
        <Row alignItems="center" style={styles.head}>
          <AppText look="text" strong style={styles.title}>
            {title}
          </AppText>
          {badge}
          <Animated.View style={turn}>
            <AppIcon icon={DownArrowSvg} />
          </Animated.View>
        </Row>
      </Touchable>
      {isOpen ? (
        <Animated.View entering={FadeInUp.duration(250)} exiting={FadeOutUp.duration(150)}>
          <VariantView variant="Gray01" style={styles.line} />
          <View style={styles.text}>
            {typeof children === 'string' ? <AppText look="text">{children}</AppText> : children}
          </View>
        </Animated.View>
      ) : closedNote ? (
        <View style={styles.note}>{closedNote}</View>
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: corner.box, marginTop: down.near, overflow: 'hidden' },
  head: {
    minHeight: tall.row,
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
    gap: across.near,
  },
  title: { flex: 1 },
  line: { height: 1, marginHorizontal: across.edge },
  text: { padding: across.edge },
  note: { paddingHorizontal: across.edge, paddingBottom: down.near },
});
