import { type ComponentType, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { corner } from '@/foundation/look';
import { height as scaledHeight } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { Touchable } from '@/ui-kit/view/Touchable';
import { usePanelDrag, type PanelDragHandler } from './use-panel-drag';

interface PanelPosition {
  animatedValue: SharedValue<number>;
  animatedValueRef: number;
}

export interface ScrollingHeaderProps {
  /** How much of the panel shows when it is down, and when it is up. */
  dragRangeBottom: number;
  dragRangeTop: number;
  height?: number;
  /** Follows the panel, for the header behind it. */
  animatedValue?: SharedValue<number>;
  allowScrollBounce?: boolean;
  /** Draws the panel's content and puts the drag handlers on what scrolls in it. */
  NonScrollComponent?: ComponentType<PanelPosition & { dragHandler: PanelDragHandler }>;
  /** Gives the content of the panel's own scroll view. */
  ScrollComponent?: (animatedValue: SharedValue<number>, animatedValueRef: number) => ReactNode;
}

/** A white panel that is dragged up over the header that the screen draws behind it. */
export function ScrollingHeader(props: ScrollingHeaderProps) {
  const { dragRangeBottom: bottom, dragRangeTop: top, allowScrollBounce = false } = props;
  const { NonScrollComponent, ScrollComponent } = props;
  const own = useSharedValue(0);
  const position = props.animatedValue ?? own;
  const { drag, isRaised, dragHandler, contentHandlers } = usePanelDrag({ position, bottom, top });
  const panelHeight = props.height ?? top;
  const shift = useAnimatedStyle(() => {
    const shown = Math.min(top, Math.max(bottom, position.get()));
    return { transform: [{ translateY: panelHeight - shown }] };
  }, [position, bottom, top, panelHeight]);
  const reference = scaledHeight(630);

  return (
    <Animated.View style={[styles.panel, { height: panelHeight }, shift]}>
      <View {...drag.handlers} onStartShouldSetResponder={() => true} style={styles.strip}>
        {/* For the keyboard and screen readers: a finger means the strip. */}
        <Touchable
          aria-label={isRaised ? strings.lowerPanel : strings.raisePanel}
          onPress={drag.toggle}
          style={styles.grip}
        >
          <View style={styles.bar} />
        </Touchable>
      </View>
      <View {...contentHandlers} style={styles.content}>
        {NonScrollComponent ? (
          <NonScrollComponent animatedValue={own} animatedValueRef={reference} dragHandler={dragHandler} />
        ) : (
          <ScrollView
            showsVerticalScrollIndicator={false}
            bounces={allowScrollBounce}
            style={styles.scroller}
            {...dragHandler}
          >
            {ScrollComponent?.(own, reference)}
          </ScrollView>
        )}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    alignItems: 'center',
    backgroundColor: '#fff',
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    // A mouse that drags the panel would mark its text.
    userSelect: 'none',
  },
  strip: {
    alignSelf: 'stretch',
    height: scaledHeight(24),
    backgroundColor: 'white',
    borderTopLeftRadius: scaledHeight(16),
    borderTopRightRadius: scaledHeight(16),
  },
  grip: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  bar: { width: 36, height: 4, borderRadius: 2, backgroundColor: '#CACDD3' },
  content: { flex: 1, alignSelf: 'stretch', alignItems: 'center' },
  scroller: { width: '100%' },
});
