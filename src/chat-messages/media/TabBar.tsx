import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface TabBarProps {
  titles: string[];
  index: number;
  onChoose: (index: number) => void;
}

/** Two pages' titles, with a light plate under the one that shows. */
export function TabBar({ titles, index, onChoose }: TabBarProps) {
  const rtl = useRtl();
  const position = useDerivedValue(() => withTiming(index), [index]);
  const moved = useAnimatedStyle(
    () => ({ transform: [{ translateX: position.get() * (rtl ? -TAB : TAB) }] }),
    [rtl],
  );
  return (
    <View style={styles.bar}>
      <Animated.View style={[styles.plate, rtl ? styles.right : styles.left, moved]} />
      <Row accessibilityRole="tablist" style={styles.tabs}>
        {titles.map((title, at) => (
          <Touchable
            key={title}
            accessibilityRole="tab"
            aria-selected={at === index}
            hitSlop={8}
            onPress={() => onChoose(at)}
            style={styles.tab}
          >
            <AppText look="text" strong textAlign="center" style={at === index ? undefined : styles.other}>
              {title}
            </AppText>
          </Touchable>
        ))}
      </Row>
    </View>
  );
}

const TAB = width(126);
const GAP = 2;

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'center',
    width: 2 * TAB + 2 * GAP,
    minHeight: height(32),
    marginVertical: down.close,
    borderRadius: corner.box,
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
  plate: {
    position: 'absolute',
    top: GAP,
    bottom: GAP,
    width: TAB,
    borderRadius: corner.box,
    backgroundColor: 'white',
  },
  left: { left: GAP },
  right: { right: GAP },
  tabs: { flex: 1, paddingHorizontal: GAP },
  tab: { flex: 1, justifyContent: 'center' },
  other: { opacity: 0.65 },
});
