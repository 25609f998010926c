import { useState } from 'react';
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
import { strings } from '@/foundation/strings';
import { type ColorName, useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg } from '@/ui-kit/icons/arrows';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type ProbabilityResult } from '../scales/contents';
import { type FactorScoreDetail } from '../scales/results';

/** The brand's green and orange are too pale for letters on these grounds. */
const levels: Record<
  ProbabilityResult,
  { ground: ColorName; text: ColorName; name: 'highLevel' | 'averageLevel' | 'lowLevel' }
> = {
  High: { ground: 'Green01', text: 'BlackBase', name: 'highLevel' },
  Average: { ground: 'Orange02', text: 'BlackBase', name: 'averageLevel' },
  Low: { ground: 'Red02', text: 'RedBase', name: 'lowLevel' },
};

/** One part of a result. A tap tells what it means. */
export function MolContentCard({ item }: { item: FactorScoreDetail }) {
  const { WhiteSurface, Gray03, Gray01 } = useColors();
  const [isOpen, setIsOpen] = useState(false);
  const opened = useDerivedValue(() => withTiming(isOpen ? 1 : 0), [isOpen]);
  const card = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(opened.get(), [0, 1], [WhiteSurface, Gray03]),
    borderColor: interpolateColor(opened.get(), [0, 1], [Gray03, Gray01]),
  }));
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${opened.get() * 180}deg` }] }));
  const { title, total, result, desc } = item;
  const { name, ...level } = levels[item.probabilityResult];
  const score = String(strings.formatString(strings.scoreOf, { number: result, count: total }));

  return (
    // Browsers would stretch the letters on the way.
    <Animated.View layout={isPhoneApp ? LinearTransition : undefined} style={[styles.card, card]}>
      <Touchable
        activeOpacity={0.7}
        aria-expanded={isOpen}
        aria-label={`${title}: ${score}, ${strings[name]}`}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Row alignItems="center" style={styles.head}>
          <AppText look="text" strong style={styles.title}>
            {title}
          </AppText>
          <Row variant={level.ground} alignItems="center" style={styles.badge}>
            <AppText look="tiny" variant={level.text}>
              {total}
            </AppText>
            <AppText look="tiny" variant={level.text}>
              /
            </AppText>
            <AppText look="text" strong variant={level.text}>
              {result}
            </AppText>
          </Row>
          <Animated.View style={turn}>
            <AppIcon icon={DownArrowSvg} />
          </Animated.View>
        </Row>
      </Touchable>
      {isOpen ? (
        <Animated.View entering={FadeInUp.duration(250)} exiting={FadeOutUp.duration(150)}>
          <VariantView variant="Gray01" style={styles.line} />
          <View style={styles.text}>
            <AppText look="text">{desc}</AppText>
          </View>
        </Animated.View>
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
  badge: {
    gap: 2,
    paddingHorizontal: across.near,
    paddingVertical: down.tight,
    borderRadius: corner.round,
  },
  line: { height: 1, marginHorizontal: across.edge },
  text: { padding: across.edge },
});
